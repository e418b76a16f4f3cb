namespace Quorvane.Data;

/// <summary>What a node of the world map stands for.</summary>
public enum StageType
{
    Normal = 0,
    MiniBoss = 1,
    Boss = 2,
    /// <summary>A side stage.</summary>
    Combat = 3,
}
