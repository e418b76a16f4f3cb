namespace Quorvane.Data;

/// <summary>Filters of the device list.</summary>
public enum FilterType
{
    All = 0,
    NotUse = 1,
    InUse = 2,
    ByType = 3,
}
