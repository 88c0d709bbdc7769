namespace Mobbi.DoctorDoctor;

/// <summary>The five families, and which of them is the patient as the child goes from room to room.</summary>
public static class DDPatientSelector
{
    static readonly CharacterId[] childIds = [CharacterId.Ekwa, CharacterId.Lorvo, CharacterId.Zimma, CharacterId.Harlo, CharacterId.Niva];

    static readonly (CharacterId Parent, CharacterId Child)[] parentChildPairs =
    [
        (CharacterId.Tamsa, CharacterId.Ekwa), (CharacterId.Tobrin, CharacterId.Lorvo), (CharacterId.Dulva, CharacterId.Zimma),
        (CharacterId.Rulla, CharacterId.Harlo), (CharacterId.Bexter, CharacterId.Niva),
    ];

    static CharacterId parentId;
    static CharacterId childId;
    static int pairIndex = -1;
    static int sequentialIndex = -1;

    static DDPatientSelector() => World.Ended += static () =>
    {
        Reset();
        pairIndex = -1;
        sequentialIndex = -1;
    };

    public enum CharacterId { None, Tamsa, Wennet, Rulla, Dulva, Tobrin, Bexter, Lorvo, Harlo, Niva, Zimma, Ekwa }

    public static IReadOnlyList<CharacterId> Children => childIds;
    public static IEnumerable<CharacterId> Parents => parentChildPairs.Select(static pair => pair.Parent);

    public static bool IsChild(CharacterId id) => Array.IndexOf(childIds, id) >= 0;

    /// <summary>Forgets the family that was sent in.</summary>
    public static void Reset() => parentId = childId = CharacterId.None;

    public static void SetParentAndChild(CharacterId parent, CharacterId child)
    {
        parentId = parent;
        childId = child;
        pairIndex = Array.IndexOf(parentChildPairs, (parent, child));
    }

    /// <summary>The family that was sent in, or else any.</summary>
    public static (CharacterId Parent, CharacterId Child) GetParentAndChild()
    {
        pairIndex = Array.IndexOf(parentChildPairs, (parentId, childId));
        return GetNext();
    }

    /// <summary>The family after the last one; any, if there was none.</summary>
    public static (CharacterId Parent, CharacterId Child) GetNext() => Take(ref pairIndex);

    /// <summary>The order in which families arrive, whoever is being treated.</summary>
    public static (CharacterId Parent, CharacterId Child) GetParentChildPairSequentially() => Take(ref sequentialIndex);

    static (CharacterId, CharacterId) Take(ref int index)
    {
        int taken = index < 0 ? Chance.Range(0, parentChildPairs.Length) : index;
        index = (taken + 1) % parentChildPairs.Length;
        return parentChildPairs[taken];
    }
}
