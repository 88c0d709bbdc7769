namespace Mobbi.WorldAnimals;

/// <summary>Loose bricks on the beach that the toucan has found since its last landing.</summary>
sealed class LooseBricks
{
    readonly List<Transform> found = [];

    /// <summary>Adds all bricks that are loose now. A brick that is found again is chosen more often.</summary>
    public void Search() =>
        found.AddRange(Scenes.FindAll<KiroBrick>().Where(IsLoose).Select(static brick => brick.Transform));

    /// <summary>Returns a random brick, or null if there is none.</summary>
    public Transform? Choose()
    {
        found.RemoveAll(static brick => !brick.IsAlive);
        return found.Count == 0 ? null : GameRandom.Pick(found);
    }

    public void Clear() => found.Clear();

    static bool IsLoose(KiroBrick brick) => brick is { Rigidbody: not null, IsClicked: false, IsDragged: false, isBase: false };
}
