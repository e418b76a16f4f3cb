namespace Quorvane.Core;

/// <summary>Base of everything that comes from the pool and goes back to it.</summary>
public class Sub_Object : Component, IPooling
{
    public ObjectPool? m_OPScript;

    public virtual int GetID() => (m_OPScript ??= Get<ObjectPool>())?.id ?? 0;
}
