namespace Mobbi.FeelingGood;

/// <summary>Creates the models of the giant figure's legs and torsos, each with a peg on top for the next part.</summary>
static class StackedPart
{
    public static readonly Colour Steel = new(0xA9BCD0);
    public static readonly Colour RobotBlue = new(0x4E7FC4);

    /// <summary>Creates the model of a body part with a peg on top. It faces the positive z axis, and its pivot is at the bottom.</summary>
    public static Model Create(float height, Action<MeshBuilder> draw) => Model.Create(mesh =>
    {
        const float PegRadius = .3f;
        const float PegHeight = .34f;
        draw(mesh);
        mesh.SetPaint(Palette.Honey.WithGloss(.5f)).AddRevolved(new(0, height - .2f, 0), segments: 22, edgeRadius: .05f,
            new(0, 0), new(PegRadius, 0), new(PegRadius, PegHeight), new(0, PegHeight));
    });
}
