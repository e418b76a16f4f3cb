namespace Quorvane.Service;

/// <summary>A record that may come from outside. Its fields and their types are those of the class; this says the rest.</summary>
interface IShape
{
    bool IsSound();
}
