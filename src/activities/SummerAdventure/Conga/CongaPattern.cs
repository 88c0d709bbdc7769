using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Pattern of dancers for the player to recreate on the vine, from left to right. The <c>vine</c> parameter of the methods holds the
/// species at the five attach points of the vine, or None where a point is free.
/// </summary>
/// <param name="AnimalIds">Species of the three to five dancers in the pattern.</param>
sealed record CongaPattern(IReadOnlyList<CongaAnimalID> AnimalIds)
{
    public const int VinePointCount = 5;

    int AnimalCount => AnimalIds.Count;

    /// <summary>Whether the pattern takes up all attach points of the vine.</summary>
    bool FillsVine => AnimalCount == VinePointCount;

    /// <summary>
    /// Whether the dancers on the vine match the start of the pattern. Gaps between them are allowed, but a pattern of five has to start at
    /// the first attach point.
    /// </summary>
    public bool IsInOrder(ReadOnlySpan<CongaAnimalID> vine)
    {
        if (FillsVine && vine[0] == CongaAnimalID.None) return false;
        return FindFirstWrongIndex(vine) < 0;
    }

    public bool IsComplete(ReadOnlySpan<CongaAnimalID> vine) => IsInOrder(vine) && CountAnimals(vine) == AnimalCount;

    /// <summary>
    /// Whether the dancer at an attach point of the vine can stay there. A pattern of three or four can start at any point that leaves
    /// enough space. If the vine holds as many dancers as the pattern, the first one out of order has to leave.
    /// </summary>
    /// <param name="point">Index of the attach point.</param>
    public bool IsWellPlaced(ReadOnlySpan<CongaAnimalID> vine, int point)
    {
        var id = vine[point];
        if (FillsVine) return AnimalIds[point] == id;
        if (!CanBeAt(id, point)) return false;
        bool hasFreeAnimals = CountAnimals(vine) < AnimalCount;
        bool isFirstMistake = FindFirstWrongIndex(vine) == point;
        return hasFreeAnimals || !isFirstMistake;
    }

    /// <summary>
    /// Returns the species that the pattern needs next, or None if no dancer on the vine matches the start of the pattern.
    /// </summary>
    public CongaAnimalID GetNextAnimal(ReadOnlySpan<CongaAnimalID> vine)
    {
        int next = 0;
        foreach (var id in vine)
            if (id != CongaAnimalID.None && id == GetAnimal(next)) next++;
        return next > 0 ? GetAnimal(next) : CongaAnimalID.None;
    }

    static int CountAnimals(ReadOnlySpan<CongaAnimalID> vine) => vine.Length - vine.Count(CongaAnimalID.None);

    // Whether the pattern allows a species at a point of the vine, for any possible starting point of the pattern.
    bool CanBeAt(CongaAnimalID id, int point)
    {
        int maxShift = VinePointCount - AnimalCount;
        for (int i = 0; i < AnimalCount; i++)
            if (AnimalIds[i] == id && point >= i && point <= i + maxShift) return true;
        return false;
    }

    // Returns the index of the first point of the vine whose dancer breaks the order of the pattern, or -1.
    int FindFirstWrongIndex(ReadOnlySpan<CongaAnimalID> vine)
    {
        int next = 0;
        for (int point = 0; point < vine.Length; point++)
        {
            if (vine[point] == CongaAnimalID.None) continue;
            if (vine[point] != GetAnimal(next)) return point;
            next++;
        }
        return -1;
    }

    CongaAnimalID GetAnimal(int index) => index < AnimalCount ? AnimalIds[index] : CongaAnimalID.None;
}
