namespace Quorvane.Combat;

/// <summary>A volley gun that neither waits for the screen nor minds a stun.</summary>
public sealed class Enemy_Laser_Gun : VolleyGun;
