namespace Mobbi.RescueAdventure;

/// <summary>Opening for a door, window or room in the front wall of a station, in toy units.</summary>
/// <param name="X">X coordinate of the centre of the opening.</param>
readonly record struct WallOpening(float X, float Bottom, float Width, float Height)
{
    /// <summary>Whether the opening is a window, which means that its lower edge is above the ground.</summary>
    public bool IsWindow => Bottom > 0;

    /// <summary>X coordinate of the left edge, in toy units.</summary>
    public float Left => X - Width / 2;

    /// <summary>X coordinate of the right edge, in toy units.</summary>
    public float Right => X + Width / 2;

    /// <summary>Height of the upper edge above the ground, in toy units.</summary>
    public float Top => Bottom + Height;

    /// <summary>Height of the centre above the ground, in toy units.</summary>
    public float MiddleY => Bottom + Height / 2;

    /// <summary>Creates the outline for cutting the opening out of the wall.</summary>
    public Outline CreateOutline(MeshBuilder mesh) =>
        mesh.RoundedOutline(.05f, new(Left, Bottom), new(Right, Bottom), new(Right, Top), new(Left, Top));

    /// <summary>
    /// Creates the 3D model of a door or shutter that fits the opening. Its origin is at the hinge, in the lower left corner.
    /// </summary>
    /// <param name="addDetails">Callback that adds details to the mesh, such as a handle.</param>
    public Model CreateLeaf(Colour colour, Action<MeshBuilder> addDetails)
    {
        var (_, _, width, height) = this;
        return Model.Create(mesh =>
        {
            Vector3 size = new(width - .06f, height - .08f, .2f);
            mesh.SetPaint(colour.WithGloss(.4f)).AddStandingBox(width / 2, .04f, 0, size, edgeRadius: .06f);
            addDetails(mesh);
        });
    }

    /// <summary>Adds a door or shutter with a collider in front of the opening.</summary>
    public SceneObject AddLeaf(SceneObject house, string name, Model model) => house.AddChild(name, new(Left, Bottom, -.3f))
        .WithModel(model)
        .WithBoxCollider(new(Width, Height, .3f), new(Width / 2, Height / 2, 0));
}
