namespace Mobbi.FamilyCamping;

/// <summary>
/// Extension methods that add props shared by the camping sub-scenes: pegs for the family to stand or sit on, and the guitar.
/// </summary>
static class CampingProps
{
    /// <summary>Adds a peg for a family member to stand or sit on.</summary>
    public static T AddPeg<T>(this Scene scene, Vector3 position, float yaw, bool isSeat = false) where T : BaseSnapPeg, new() =>
        scene.Add("Peg", position, new(0, yaw, 0)).Add<T>(peg => peg.IsSitPegForHuman = isSeat);

    /// <summary>Adds a guitar to a scene.</summary>
    /// <returns>The guitar, and its grip: the transform that is aligned with a character's hands.</returns>
    public static (SceneObject Guitar, Transform Grip) AddGuitar(this Scene scene, Vector3 position, Transform? parent = null)
    {
        var guitar = scene.Add(Toy.Guitar(), position, scale: 1.5f, parent: parent);
        guitar.Require<BoxCollider>().SetTouchBox(new(.7f, 1.75f, .3f), new(0, .85f, 0));
        return (guitar, guitar.AddChild("Grip", new(0, .47f, 0), new(0, 180, -90)).Transform);
    }
}
