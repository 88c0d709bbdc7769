namespace Mobbi.RescueAdventure;

/// <summary>Opening for a door, a window or a room in the front wall of a station, in toy units.</summary>
/// <param name="X">X coordinate of the middle of the opening.</param>
readonly record struct WallOpening(float X, float Bottom, float Width, float Height)
{
    /// <summary>Whether the opening is a window: its lower edge is above the ground.</summary>
    public bool IsWindow => Bottom > 0;

    /// <summary>X coordinate of the left edge of the opening, in toy units.</summary>
    public float Left => X - Width / 2;

    /// <summary>X coordinate of the right edge of the opening, in toy units.</summary>
    public float Right => X + Width / 2;

    /// <summary>Height of the upper edge of the opening above the ground, in toy units.</summary>
    public float Top => Bottom + Height;

    /// <summary>Height of the middle of the opening above the ground, in toy units.</summary>
    public float MiddleY => Bottom + Height / 2;

    /// <summary>Creates the outline of the opening, which is cut out of the wall.</summary>
    public Outline CreateOutline(MeshBuilder mesh) =>
        mesh.RoundedOutline(.05f, new(Left, Bottom), new(Right, Bottom), new(Right, Top), new(Left, Top));

    /// <summary>Creates the model of a door or a shutter for the opening. Its origin is the lower left corner, at the hinge.</summary>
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

    /// <summary>Adds a door or a shutter, with a collider, in front of the opening.</summary>
    public SceneObject AddLeaf(SceneObject house, string name, Model model) => house.AddChild(name, new(Left, Bottom, -.3f))
        .WithModel(model)
        .WithBoxCollider(new(Width, Height, .3f), new(Width / 2, Height / 2, 0));
}
