namespace Quorvane.Core;

/// <summary>An object that the pool takes back under its id.</summary>
public interface IPooling
{
    int GetID();
}
