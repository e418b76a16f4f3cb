using System.Runtime.InteropServices;

namespace Quorvane.Engine;

/// <summary>Finds, in each physics step, who touches whom, and tells those who want to hear of it.</summary>
static class Contacts
{
    static readonly List<Collider> hearers = [];
    static readonly List<Collider> near = [];
    static readonly List<Notice> notices = [];

    public static void Add(Collider collider)
    {
        if (collider.HearerIndex >= 0 || !Hears(collider)) return;
        collider.HearerIndex = hearers.Count;
        hearers.Add(collider);
    }

    public static void Remove(Collider collider)
    {
        collider.Contacts?.Clear();
        if (collider.HearerIndex < 0) return;
        var last = hearers[^1];
        hearers[collider.HearerIndex] = last;
        last.HearerIndex = collider.HearerIndex;
        hearers.RemoveAt(hearers.Count - 1);
        collider.HearerIndex = -1;
    }

    public static void Notify()
    {
        notices.Clear();
        foreach (var hearer in hearers) Find(hearer);
        if (notices.Count == 0) return;
        if (notices.Count > 1) notices.Sort();
        for (var i = 0; i < notices.Count; i++) Tell(notices[i]);
    }

    public static void Clear() => hearers.Clear();

    static void Find(Collider hearer)
    {
        near.Clear();
        ref readonly var shape = ref hearer.Fresh();
        Physics.Near(shape, hearer.Hears, near);
        var contacts = hearer.Contacts;
        if (near.Count == 0 && (contacts == null || contacts.Count == 0)) return;
        foreach (var other in near)
        {
            if (other.Object == hearer.Object || !shape.Overlaps(other.Shape)) continue;
            if (!hearer.IsTrigger && !other.IsTrigger)
            {
                notices.Add(new Notice(hearer, hearer.Life, other, other.Life, ContactKind.Solid));
                continue;
            }
            contacts = hearer.Contacts ??= [];
            var known = IndexOf(contacts, other);
            if (known >= 0) CollectionsMarshal.AsSpan(contacts)[known].Touching = true;
            else contacts.Add(new Contact { Other = other, OtherLife = other.Life, Touching = true });
            notices.Add(new Notice(hearer, hearer.Life, other, other.Life, known >= 0 ? ContactKind.Stay : ContactKind.Begin));
        }
        if (contacts == null) return;
        for (var i = contacts.Count - 1; i >= 0; i--)
        {
            ref var contact = ref CollectionsMarshal.AsSpan(contacts)[i];
            if (contact.Touching)
            {
                contact.Touching = false;
                continue;
            }
            if (contact.Other.On && contact.Other.Life == contact.OtherLife)
                notices.Add(new Notice(hearer, hearer.Life, contact.Other, contact.OtherLife, ContactKind.End));
            contacts.RemoveAt(i);
        }
    }

    static int IndexOf(List<Contact> contacts, Collider other)
    {
        for (var i = 0; i < contacts.Count; i++)
            if (contacts[i].Other == other && contacts[i].OtherLife == other.Life) return i;
        return -1;
    }

    static void Tell(in Notice notice)
    {
        var other = notice.Other;
        var components = notice.Hearer.Object.Components;
        for (var i = 0; i < components.Length && notice.Holds; i++)
        {
            var component = components[i];
            if (!component.On || !component.Kind.HearsContacts) continue;
            try
            {
                switch (notice.Kind)
                {
                    case ContactKind.Begin:
                        component.OnTriggerBegin(other);
                        if (component.On && notice.Holds) component.OnTriggerStay(other);
                        break;
                    case ContactKind.Stay: component.OnTriggerStay(other); break;
                    case ContactKind.End: component.OnTriggerEnd(other); break;
                    default: component.OnSolidStay(other); break;
                }
            }
            catch (Exception e)
            {
                Log.Failure(component, "a contact", e);
            }
        }
    }

    static bool Hears(Collider collider)
    {
        foreach (var component in collider.Object.Components)
            if (component.Kind.HearsContacts) return true;
        return false;
    }
}
