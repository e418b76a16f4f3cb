namespace Quorvane.Ship;

/// <summary>Groups of lasers, of which each level shows one more.</summary>
public sealed class Player_5_Lasers : Component
{
    public SceneObject[] allParentLevels = [];

    public void SetLaserLevel(int lv)
    {
        for (var i = 0; i < allParentLevels.Length; i++)
            allParentLevels[i].SetActive(i <= lv);
    }
}
