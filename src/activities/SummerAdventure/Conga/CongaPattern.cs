using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Pattern of dancers that the player recreates on the vine, from left to right. The parameter <c>vine</c> of the methods contains the
/// species at the five points of the vine, or None for a free point.
/// </summary>
/// <param name="AnimalIds">Species of the three, four or five dancers in the pattern.</param>
sealed record CongaPattern(IReadOnlyList<CongaAnimalID> AnimalIds)
{
    public const int VinePointCount = 5;

    int AnimalCount => AnimalIds.Count;

    /// <summary>Whether the pattern needs all points of the vine.</summary>
    bool FillsVine => AnimalCount == VinePointCount;

    /// <summary>
    /// Whether the dancers on the vine match the beginning of the pattern. There may be gaps between them, but a pattern of five has to
    /// begin at the first point.
    /// </summary>
    public bool IsInOrder(ReadOnlySpan<CongaAnimalID> vine)
    {
        if (FillsVine && vine[0] == CongaAnimalID.None) return false;
        return FindFirstWrongIndex(vine) < 0;
    }

    public bool IsComplete(ReadOnlySpan<CongaAnimalID> vine) => IsInOrder(vine) && CountAnimals(vine) == AnimalCount;

    /// <summary>
    /// Whether the dancer at a point of the vine can stay there. A pattern of three or four dancers can begin at any point that leaves
    /// enough space. If the vine has as many dancers as the pattern, the first dancer that breaks the order has to leave.
    /// </summary>
    public bool IsWellPlaced(ReadOnlySpan<CongaAnimalID> vine, int point)
    {
        var id = vine[point];
        if (FillsVine) return AnimalIds[point] == id;
        if (!CanBeAt(id, point)) return false;
        bool hasFreeAnimals = CountAnimals(vine) < AnimalCount;
        bool isFirstMistake = FindFirstWrongIndex(vine) == point;
        return hasFreeAnimals || !isFirstMistake;
    }

    /// <summary>Returns the species that comes after the dancers on the vine, or None if no dancer fits the pattern yet.</summary>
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
