namespace Mobbi.WorldAnimals;

/// <summary>Loose bricks that the toucan has noticed since its last landing and can hover over.</summary>
sealed class LooseBricks
{
    readonly List<Transform> bricksOfInterest = [];

    /// <summary>Adds all bricks that are currently loose. Bricks added several times are more likely to be chosen.</summary>
    public void Search() =>
        bricksOfInterest.AddRange(Scenes.FindAll<KiroBrick>().Where(IsLoose).Select(static brick => brick.Transform));

    /// <summary>Returns a random one of the noticed bricks, or null if there is none.</summary>
    public Transform? Choose()
    {
        bricksOfInterest.RemoveAll(static brick => !brick.IsAlive);
        return bricksOfInterest.Count == 0 ? null : GameRandom.Pick(bricksOfInterest);
    }

    public void Clear() => bricksOfInterest.Clear();

    static bool IsLoose(KiroBrick brick) => brick is { Rigidbody: not null, IsClicked: false, IsDragged: false, isBase: false };
}
