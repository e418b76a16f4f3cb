namespace Quorvane.Hangar;

/// <summary>A tech stat and the VIP level that it needs, for putting lists of talents in order.</summary>
public readonly record struct TalentSort(int indexTalent, float indexVip = -1);
