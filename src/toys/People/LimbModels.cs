namespace Toybox.Toys.People;

/// <summary>3D models of a small figure's arms, hands, legs and feet. Each hangs down from its joint.</summary>
static class LimbModels
{
    /// <summary>Distance between the shoulder and the elbow, in peg spacings.</summary>
    public const float UpperArmLength = .45f;

    /// <summary>Paint for bare skin, tinted with the person's skin colour.</summary>
    public static readonly Paint Flesh = Paint.Tinted.WithGloss(.28f);

    public static readonly Model UpperArm = CreateArmSegment(UpperArmLength, startRadius: .20f, endRadius: .17f);
    public static readonly Model Forearm = CreateArmSegment(length: .33f, startRadius: .165f, endRadius: .15f);
    public static readonly Model RightHand = CreateRightHand();
    public static readonly Model LeftHand = RightHand.Mirrored();

    public static readonly Model Leg =
        ShapeMesher.Build(Sdf.Box(.27f, .42f, .29f, cornerRadius: .25f).At(0, -.20f, 0), Paint.Tinted);

    public static readonly Model Foot = ShapeMesher.Build(
        Sdf.Box(.29f, .21f, .43f, cornerRadius: .19f).At(0, .02f, .12f).IntersectedWith(blendDistance: .05f, Sdf.Above(-.17f)),
        Paint.Tinted);

    /// <summary>Creates the model of an upper arm or forearm.</summary>
    public static Model CreateArmSegment(float length, float startRadius, float endRadius, int segments = 11) =>
        Model.Create(mesh => mesh.AddTube(segments, t => float.Lerp(startRadius, endRadius, t), default, new(0, -length, 0)));

    static Model CreateRightHand()
    {
        var palm = Sdf.Ellipsoid(.155f, .20f, .18f).At(0, -.13f, -.01f);
        var thumb = Sdf.Capsule(new(-.06f, -.05f, .10f), new(-.13f, -.12f, .21f), radius: .075f, endRadius: .08f);
        return ShapeMesher.Build(palm.UnionWith(blendDistance: .05f, thumb), Flesh);
    }
}
