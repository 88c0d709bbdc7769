using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>Dimensions and colours of the kitchen, and 3D models of its counter and shelf, in scene units.</summary>
static class KitchenToys
{
    /// <summary>Z position of the front edge of the kitchen counter.</summary>
    public const float FrontZ = -2.6f;

    /// <summary>Z position of the back edge of the kitchen counter.</summary>
    public const float BackZ = 1.15f;

    /// <summary>Height of the kitchen counter's front panel, in units.</summary>
    public const float FrontHeight = 2.6f;

    /// <summary>Yellow for the counter and the floor.</summary>
    public static readonly Colour Lemon = new(0xFBD44E);

    /// <summary>Light green for the walls.</summary>
    public static readonly Colour Mint = new(0x93DCC4);

    /// <summary>Light brown for the counter top and the shelf.</summary>
    public static readonly Colour Wood = new(0xF1CFA0);

    /// <summary>3D model of a long kitchen counter with a wooden top.</summary>
    public static readonly Model Counter = Model.Create(static mesh =>
    {
        const float Depth = BackZ - FrontZ;
        float centreZ = (FrontZ + BackZ) / 2;
        mesh.Paint = Wood.WithGloss(.35f);
        mesh.AddStandingBox(0, -.2f, centreZ, new(26, .2f, Depth + .16f), edgeRadius: .07f);
        mesh.Paint = Lemon.Mix(Milk, .25f).WithGloss(.25f);
        mesh.AddStandingBox(0, -FrontHeight, centreZ, new(25.8f, FrontHeight - .2f, Depth - .1f), edgeRadius: .04f);
    });

    /// <summary>3D model of a wooden wall shelf on two brackets.</summary>
    public static readonly Model Shelf = Model.Create(static mesh =>
    {
        mesh.Paint = Wood.WithGloss(.35f);
        mesh.AddStandingBox(0, -.14f, 0, new(3.3f, .14f, .9f), edgeRadius: .05f);
        // Brackets.
        mesh.Paint = Lemon.WithGloss(.3f);
        mesh.ForBothSides(1.25f, x => mesh.AddStandingBox(x, -.5f, .2f, new(.13f, .38f, .5f), edgeRadius: .05f));
    });
}
