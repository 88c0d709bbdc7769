namespace Mobbi.WorldAnimals;

/// <summary>Loose bricks on the beach that the toucan has found since its last landing.</summary>
sealed class LooseBricks
{
    readonly List<Transform> bricksOfInterest = [];

    /// <summary>Adds all bricks that are loose now. A brick that is found again is chosen more often.</summary>
    public void Search() =>
        bricksOfInterest.AddRange(Scenes.FindAll<KiroBrick>().Where(IsLoose).Select(static brick => brick.Transform));

    /// <summary>Returns a random brick, or null if there is none.</summary>
    public Transform? Choose()
    {
        bricksOfInterest.RemoveAll(static brick => !brick.IsAlive);
        return bricksOfInterest.Count == 0 ? null : GameRandom.Pick(bricksOfInterest);
    }

    public void Clear() => bricksOfInterest.Clear();

    static bool IsLoose(KiroBrick brick) => brick is { Rigidbody: not null, IsClicked: false, IsDragged: false, isBase: false };
}
