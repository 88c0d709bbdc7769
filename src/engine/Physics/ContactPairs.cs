using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>All pairs of colliders that touch or overlap, in the order in which their events are sent.</summary>
sealed class ContactPairs
{
    // Two colliders can have a solid contact and a trigger contact at the same time.
    readonly record struct Key(ulong ShapeId, ulong OtherShapeId, bool IsTrigger);

    static readonly Comparison<ContactPair> byShapeIds = static (pair, other) =>
        (pair.A.ShapeId, pair.B.ShapeId).CompareTo((other.A.ShapeId, other.B.ShapeId));

    readonly Dictionary<Key, ContactPair> byKey = [];
    readonly List<ContactPair> pairs = [];

    // Number of pairs that have already sent an enter event. New pairs follow them in the list.
    int reportedCount;

    public int Count => pairs.Count;

    public ContactPair this[int index] => pairs[index];

    /// <summary>Returns the contact between two colliders, by their IDs, or null if there is none.</summary>
    public ContactPair? Find(ulong shapeId, ulong otherShapeId, bool isTrigger) =>
        byKey.GetValueOrDefault(new(shapeId, otherShapeId, isTrigger));

    public ContactPair Add(ColliderShape a, ColliderShape b, bool isTrigger)
    {
        var pair = new ContactPair(a, b, isTrigger);
        byKey.Add(new(a.ShapeId, b.ShapeId, isTrigger), pair);
        pairs.Add(pair);
        a.ContactCount++;
        b.ContactCount++;
        return pair;
    }

    /// <summary>Ends a contact. It remains in the list until the next call of <see cref="RemoveEnded"/>.</summary>
    public void End(ContactPair pair)
    {
        pair.Stage = ContactStage.Ended;
        byKey.Remove(new(pair.A.ShapeId, pair.B.ShapeId, pair.IsTrigger));
        pair.A.ContactCount--;
        pair.B.ContactCount--;
    }

    /// <summary>Ends all contacts of a collider.</summary>
    public void EndAll(ColliderShape shape)
    {
        if (shape.ContactCount == 0) return;
        foreach (var pair in pairs)
            if (pair.Stage != ContactStage.Ended && pair.Includes(shape)) End(pair);
    }

    /// <summary>Sorts new contacts by collider ID, so that events are sent in a deterministic order.</summary>
    public void SortNew() => CollectionsMarshal.AsSpan(pairs)[reportedCount..].Sort(byShapeIds);

    public void RemoveEnded()
    {
        pairs.RemoveAll(static pair => pair.Stage == ContactStage.Ended);
        reportedCount = pairs.Count;
    }

    public void Clear()
    {
        reportedCount = 0;
        byKey.Clear();
        pairs.Clear();
    }
}
