namespace Quorvane.Core;

/// <summary>The languages of the texts; each has a table named after it.</summary>
public enum Language
{
    English = 0,
    Vietnamese = 1,
    Russian = 2,
    Spanish = 3,
    French = 4,
    Portuguese = 5,
    Arabic = 6,
    Indonesian = 7,
    Thai = 8,
    Romanian = 9,
    Italian = 10,
}
