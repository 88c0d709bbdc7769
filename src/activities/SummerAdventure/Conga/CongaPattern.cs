using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Who is to hang on the vine, from left to right. It is asked with those who hang there: one for each of the five points, None where it is
/// free.
/// </summary>
/// <param name="Ids">One for each dancer that is wanted: three, four or five.</param>
sealed record CongaPattern(IReadOnlyList<CongaAnimalID> Ids)
{
    public const int VinePoints = 5;

    int Amount => Ids.Count;

    /// <summary>Gaps do not matter, but a pattern of five begins at the first point.</summary>
    public bool IsInOrder(ReadOnlySpan<CongaAnimalID> vine)
    {
        if (Amount == VinePoints && vine[0] == CongaAnimalID.None) return false;
        return FirstWrong(vine) < 0;
    }

    public bool IsComplete(ReadOnlySpan<CongaAnimalID> vine) => IsInOrder(vine) && Count(vine) == Amount;

    /// <summary>
    /// Whether somebody may stay where he hangs. Three dancers belong onto three neighbouring points, wherever they begin, and so do four.
    /// Where as many hang as are wanted, the first who breaks the order has to go.
    /// </summary>
    public bool IsWellPlaced(ReadOnlySpan<CongaAnimalID> vine, int point)
    {
        var id = vine[point];
        if (Amount == VinePoints) return Ids[point] == id;
        bool fits = false;
        for (int i = 0; i < Amount; i++) fits |= Ids[i] == id && point >= i && point <= i + VinePoints - Amount;
        return fits && (Count(vine) < Amount || FirstWrong(vine) != point);
    }

    /// <summary>Who comes after those who hang there; None if that is not clear.</summary>
    public CongaAnimalID NextAfter(ReadOnlySpan<CongaAnimalID> vine)
    {
        int next = 0;
        foreach (var id in vine)
            if (id != CongaAnimalID.None && id == AnimalAt(next)) next++;
        return next > 0 ? AnimalAt(next) : CongaAnimalID.None;
    }

    static int Count(ReadOnlySpan<CongaAnimalID> vine) => vine.Length - vine.Count(CongaAnimalID.None);

    int FirstWrong(ReadOnlySpan<CongaAnimalID> vine)
    {
        int next = 0;
        for (int point = 0; point < vine.Length; point++)
            if (vine[point] != CongaAnimalID.None && vine[point] != AnimalAt(next++)) return point;
        return -1;
    }

    CongaAnimalID AnimalAt(int index) => index < Amount ? Ids[index] : CongaAnimalID.None;
}
