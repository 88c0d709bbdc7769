namespace Toybox.Toys.People;

/// <summary>
/// Hat for a person. By default, it replaces the hair on top of the head. For the available hats, see <see cref="Caps"/>,
/// <see cref="SunHats"/>, <see cref="HardHats"/> and similar types.
/// </summary>
public sealed record Hat(Model Model)
{
    /// <summary>Whether the hat leaves the hair on top of the head visible, such as a tiara.</summary>
    public bool KeepsCrown { get; init; }

    /// <summary>Whether the hat hides all of the person's hair.</summary>
    public bool HidesHair { get; init; }

    /// <summary>Parts of the hat with fixed colours, or null if the whole hat can be recoloured.</summary>
    public Model? Details { get; init; }

    /// <summary>Edge of a hood around the face, or null if the hat is not a hood.</summary>
    public Model? FaceEdge { get; init; }

    internal static Hat CreateFromDrawing(Action<MeshBuilder> draw, bool keepsCrown = false) => new(Model.Create(mesh =>
    {
        // Hats are drawn for a round head. Scale them to a figure's head, which is slightly wider than deep.
        const float CrownPitch = -9.7f;
        Vector3 crownPosition = new(0, HeadBuilder.CentreHeight + .26f, -.02f);
        using (mesh.PushTransform(crownPosition, pitch: CrownPitch))
        using (mesh.PushScale(.98f, 1, .90f)) draw(mesh);
    })) { KeepsCrown = keepsCrown };

    /// <summary>Creates a hat from a shape.</summary>
    /// <param name="shape">Shape of the hat, relative to the centre of the head.</param>
    /// <param name="keepsCrown">Whether to leave the hair on top of the head visible.</param>
    internal static Hat CreateFromShape(Shape shape, bool keepsCrown = false) =>
        new(ShapeMesher.Build(shape.At(0, HeadBuilder.CentreHeight, 0), Paint.Tinted.WithGloss(.4f))) { KeepsCrown = keepsCrown };

    /// <summary>Creates a hat that sits on top of the hair and leaves it visible.</summary>
    /// <param name="draw">Adds the hat to the mesh, relative to the centre of the head.</param>
    internal static Hat CreateOnTop(Action<MeshBuilder> draw) => new(HeadBuilder.CreateHeadModel(draw)) { KeepsCrown = true };
}
