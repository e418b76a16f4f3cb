/*
 * Works out which colliders touch and passes it on to the components that listen. Physics keeps
 * the hearers up to date through Add, Remove and Note; each hearer has an ear at the same index of
 * a parallel array. Notify gathers the notices of all hearers through Find, sorts them, and only
 * then lets Tell call the components, so that their handlers can't disturb the search.
 */
using System.Runtime.InteropServices;

namespace Quorvane.Engine;

/// <summary>Finds, in each physics step, who touches whom, and tells those who want to hear of it.</summary>
static class Contacts
{
    /// <summary>What decides whether a hearer has to look closer, all in one place, since most have nothing near them.</summary>
    struct Ear
    {
        public Vector2 Centre, Extent;
        public Layer Hears;
        public bool IsCurrent, IsTouched;
    }

    static readonly List<Collider> hearers = [], near = [];
    static readonly List<Notice> notices = [];
    /// <summary>
    /// Emptied contact lists wait here for the next hearer that touches something.
    /// </summary>
    static readonly Stack<List<Contact>> spare = new();
    static Ear[] ears = new Ear[256];

    /// <summary>
    /// Does nothing for a collider already listed, so Renew may call it again when a listener joins
    /// the object.
    /// </summary>
    public static void Add(Collider collider)
    {
        if (collider.HearerIndex >= 0 || !Hears(collider))
            return;
        collider.HearerIndex = hearers.Count;
        hearers.Add(collider);
        if (hearers.Count > ears.Length)
            Array.Resize(ref ears, ears.Length * 2);
        // The slot may still hold what a removed hearer left; the default makes the next Notify
        // measure afresh.
        ears[collider.HearerIndex] = default;
    }

    public static void Remove(Collider collider)
    {
        Forget(collider);
        if (collider.HearerIndex < 0)
            return;
        var last = hearers[^1];
        // The last hearer fills the gap and takes its ear along, since both are found by the one
        // index.
        hearers[collider.HearerIndex] = last;
        ears[collider.HearerIndex] = ears[last.HearerIndex];
        last.HearerIndex = collider.HearerIndex;
        hearers.RemoveAt(hearers.Count - 1);
        // Has to come last: if the collider was itself the last hearer, its index has just been
        // written back.
        collider.HearerIndex = -1;
    }

    /// <summary>A collider has moved or hears something else.</summary>
    public static void Note(Collider collider)
    {
        if (collider.HearerIndex < 0)
            return;
        ref var ear = ref ears[collider.HearerIndex];
        ear.Centre = collider.Shape.Centre;
        ear.Hears = collider.Hears;
        // A plain shift leaves the extent as it was, so the ear stays current; a stale shape
        // lowers the flag until Notify measures it.
        ear.IsCurrent &= !collider.Stale;
    }

    public static void Notify()
    {
        notices.Clear();
        for (var i = 0; i < hearers.Count; i++)
        {
            ref var ear = ref ears[i];
            if (!ear.IsCurrent)
            {
                ref readonly var shape = ref hearers[i].Fresh();
                (ear.Centre, ear.Extent, ear.Hears, ear.IsCurrent) = (shape.Centre, shape.Extent, hearers[i].Hears, true);
            }
            near.Clear();
            Physics.Near(ear.Centre, ear.Extent, ear.Hears, near);
            // IsTouched calls for a look even with nothing near, or the end of the last contact
            // would go unnoticed.
            if (near.Count > 0 || ear.IsTouched)
                ear.IsTouched = Find(hearers[i]);
        }
        if (notices.Count == 0)
            return;
        // Removals shuffle the hearers; sorting by Number keeps that from changing the order of
        // the calls.
        if (notices.Count > 1)
            notices.Sort();
        for (var i = 0; i < notices.Count; i++)
            Tell(notices[i]);
    }

    public static void Clear()
    {
        foreach (var hearer in hearers)
            hearer.HearerIndex = -1;
        hearers.Clear();
    }

    // Compares a hearer with what is near it. Whether it touches anything now.
    static bool Find(Collider hearer)
    {
        ref readonly var shape = ref hearer.Shape;
        var contacts = hearer.Touching;
        foreach (var other in near)
        {
            if (other.Object == hearer.Object || !shape.Overlaps(other.Shape))
                continue;
            // Solid pairs are not remembered, so they get a notice in each step they overlap,
            // without Begin or End.
            if (!hearer.IsTrigger && !other.IsTrigger)
            {
                notices.Add(new Notice(hearer, hearer.Life, other, other.Life, ContactKind.Solid));
                continue;
            }
            contacts = hearer.Touching ??= spare.TryPop(out var list) ? list : [];
            var known = IndexOf(contacts, other);
            // Contact is a struct, so the flag is set in place through a span and not on a copy.
            if (known >= 0)
                CollectionsMarshal.AsSpan(contacts)[known].Touching = true;
            else
                contacts.Add(new Contact { Other = other, OtherLife = other.Life, Touching = true });
            notices.Add(new Notice(hearer, hearer.Life, other, other.Life, known >= 0 ? ContactKind.Stay : ContactKind.Begin));
        }
        if (contacts == null)
            return false;
        // Runs backwards so that RemoveAt skips no entry. A raised flag means the pair was found
        // above; it is lowered again for the next step.
        for (var i = contacts.Count - 1; i >= 0; i--)
        {
            ref var contact = ref CollectionsMarshal.AsSpan(contacts)[i];
            if (contact.Touching)
            {
                contact.Touching = false;
                continue;
            }
            // A collider has life 1 when first added and 3 when removed and added again. A contact
            // noted at life 1 is then dropped without an End, and a renewed touch counts as a
            // Begin.
            if (contact.Other.On && contact.Other.Life == contact.OtherLife)
                notices.Add(new Notice(hearer, hearer.Life, contact.Other, contact.OtherLife, ContactKind.End));
            contacts.RemoveAt(i);
        }
        if (contacts.Count > 0)
            return true;
        Forget(hearer);
        return false;
    }

    /// <summary>
    /// Lists must go back empty, since Find uses a spare one as it comes.
    /// </summary>
    static void Forget(Collider hearer)
    {
        if (hearer.Touching is not { } contacts)
            return;
        hearer.Touching = null;
        contacts.Clear();
        spare.Push(contacts);
    }

    static int IndexOf(List<Contact> contacts, Collider other)
    {
        for (var i = 0; i < contacts.Count; i++)
            if (contacts[i].Other == other && contacts[i].OtherLife == other.Life)
                return i;
        return -1;
    }

    static void Tell(in Notice notice)
    {
        var other = notice.Other;
        var components = notice.Hearer.Object.Components;
        // Holds is asked again before each component, since an earlier handler may have switched
        // off either side.
        for (var i = 0; i < components.Length && notice.Holds; i++)
        {
            var component = components[i];
            if (!component.On || !component.Kind.HearsContacts)
                continue;
            try
            {
                switch (notice.Kind)
                {
                    case ContactKind.Begin:
                        component.OnTriggerBegin(other);
                        // A new contact gets its first Stay in the same step, unless
                        // OnTriggerBegin has put an end to it.
                        if (component.On && notice.Holds)
                            component.OnTriggerStay(other);
                        break;
                    case ContactKind.Stay: component.OnTriggerStay(other); break;
                    case ContactKind.End: component.OnTriggerEnd(other); break;
                    default: component.OnSolidStay(other); break;
                }
            }
            catch (Exception e)
            {
                // A failing handler is only logged, so the remaining components still get the
                // notice.
                Log.Failure(component, "a contact", e);
            }
        }
    }

    /// <summary>
    /// Counts listeners that are switched off too; Tell passes over them while they are.
    /// </summary>
    static bool Hears(Collider collider)
    {
        foreach (var component in collider.Object.Components)
            if (component.Kind.HearsContacts)
                return true;
        return false;
    }
}
