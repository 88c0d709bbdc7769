namespace Mobbi.DoctorDoctor;

/// <summary>
/// Selects the next family of patients for each room of the practice. Each room except the waiting room starts with the family that the
/// doctor last called in from there.
/// </summary>
public static class DDPatientSelector
{
    static readonly (CharacterId Parent, CharacterId Child)[] parentChildPairs =
    [
        (CharacterId.Tamsa, CharacterId.Ekwa), (CharacterId.Tobrin, CharacterId.Lorvo), (CharacterId.Dulva, CharacterId.Zimma),
        (CharacterId.Rulla, CharacterId.Harlo), (CharacterId.Bexter, CharacterId.Niva),
    ];

    static readonly CharacterId[] childIds = Array.ConvertAll(parentChildPairs, static pair => pair.Child);

    /// <summary>Family that the doctor last called in from the waiting room. Both IDs are <c>None</c> if there is none.</summary>
    static (CharacterId Parent, CharacterId Child) calledFamily;

    /// <summary>Index in <see cref="parentChildPairs"/> of the next family to be treated. Negative for a random one.</summary>
    static int pairIndex = -1;

    /// <summary>Index in <see cref="parentChildPairs"/> of the next family for the waiting room. Negative for a random one.</summary>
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

    /// <summary>Clears the family that the doctor last called in from the waiting room.</summary>
    public static void Reset() => calledFamily = default;

    /// <summary>Sets the family that the doctor last called in from the waiting room. It is treated next.</summary>
    public static void SetParentAndChild(CharacterId parent, CharacterId child)
    {
        calledFamily = (parent, child);
        pairIndex = Array.IndexOf(parentChildPairs, calledFamily);
    }

    /// <summary>Returns the family that the doctor last called in from the waiting room, or a random one if there is none.</summary>
    public static (CharacterId Parent, CharacterId Child) GetParentAndChild()
    {
        pairIndex = Array.IndexOf(parentChildPairs, calledFamily);
        return GetNext();
    }

    /// <summary>Returns the next family to be treated, or a random one if none has been treated yet.</summary>
    public static (CharacterId Parent, CharacterId Child) GetNext() => TakeNextFamily(ref pairIndex);

    /// <summary>
    /// Returns the next family for the waiting room, or a random one for the first call. Independent of the families treated in the other
    /// rooms.
    /// </summary>
    public static (CharacterId Parent, CharacterId Child) GetParentChildPairSequentially() => TakeNextFamily(ref sequentialIndex);

    /// <summary>
    /// Returns the family at an index in <see cref="parentChildPairs"/>, and advances the index to the next family. A negative index
    /// selects a random family.
    /// </summary>
    static (CharacterId, CharacterId) TakeNextFamily(ref int index)
    {
        int current = index < 0 ? GameRandom.Range(0, parentChildPairs.Length) : index;
        index = (current + 1) % parentChildPairs.Length;
        return parentChildPairs[current];
    }
}
