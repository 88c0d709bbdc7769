using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>3D models of the bedroom's furniture. Sizes are in scene units.</summary>
static class BedroomToys
{
    /// <summary>Light purple of the furniture.</summary>
    public static readonly Colour Lilac = new(0xB79BE8);

    /// <summary>Dark blue of the furniture, and of the frame around the wall that the player paints.</summary>
    public static readonly Colour MidnightBlue = new(0x3B4BA8);

    /// <summary>Open drawer with rolled-up clothes.</summary>
    public static readonly Model Drawer = Model.Create(static mesh =>
    {
        // Front.
        mesh.Paint = Lilac.Mix(Milk, .5f).WithGloss(.4f);
        mesh.AddBox(0, .24f, 0, new(1.42f, .46f, .1f), edgeRadius: .05f);
        // Bottom and side walls.
        mesh.Paint = Milk;
        mesh.AddStandingBox(0, .05f, .36f, new(1.25f, .06f, .7f), edgeRadius: .02f);
        mesh.ForBothSides(.6f, x => mesh.AddStandingBox(x, .05f, .36f, new(.06f, .34f, .7f), edgeRadius: .02f));
        // Knob.
        mesh.Paint = Honey.WithGloss(.5f);
        mesh.AddSphere(new(0, .26f, -.09f), radius: .08f, detail: 5);
        // Rolled-up clothes.
        foreach (var (x, colour) in new[] { (-.36f, Blossom), (0f, Honey), (.36f, Palette.Sky) })
        {
            mesh.Paint = colour.WithGloss(.3f);
            mesh.AddSphere(new(x, .24f, .3f), new Vector3(.17f, .15f, .24f), detail: 5);
        }
    });

    /// <summary>Chest of drawers without its upper drawer.</summary>
    public static readonly Model Chest = Model.Create(static mesh =>
    {
        // Side walls, back wall and bottom.
        mesh.Paint = MidnightBlue.Mix(Lilac, .4f).WithGloss(.35f);
        mesh.ForBothSides(.78f, x => mesh.AddStandingBox(x, 0, 0, new(.12f, 1.24f, .9f), edgeRadius: .04f));
        mesh.AddStandingBox(0, 0, .36f, new(1.6f, 1.24f, .12f), edgeRadius: .04f);
        mesh.AddStandingBox(0, .02f, 0, new(1.6f, .12f, .86f), edgeRadius: .04f);
        // Top.
        mesh.Paint = Milk.Mix(Lilac, .2f).WithGloss(.4f);
        mesh.AddStandingBox(0, 1.2f, -.02f, new(1.8f, .13f, 1.06f), edgeRadius: .05f);
        // Lower drawer, which does not open.
        mesh.Paint = Lilac.Mix(Milk, .5f).WithGloss(.4f);
        mesh.AddBox(0, .38f, -.42f, new(1.42f, .46f, .1f), edgeRadius: .05f);
        mesh.Paint = Honey.WithGloss(.5f);
        mesh.AddSphere(new(0, .4f, -.51f), radius: .08f, detail: 5);
    });

    /// <summary>
    /// Creates the model of a brick in the wall that the player paints. The pivot is its centre, and its pegs point towards the viewer.
    /// </summary>
    public static Model CreateWallBrick(Vector2 size) => Model.Create(mesh =>
    {
        mesh.AddBox(0, 0, 0, new(size.X - .04f, size.Y - .04f, .3f), edgeRadius: .06f);
        mesh.ForBothSides(size.X / 4, x =>
        {
            using (mesh.PushTransform(x, 0, -.17f)) mesh.AddUprightDisc(radius: .15f, thickness: .12f, edgeRadius: .04f, segments: 18);
        });
    });

    /// <summary>Creates the frame around the wall that the player paints. The pivot is its lower left corner.</summary>
    public static Model CreateFrame(Vector2 size) => Model.Create(mesh =>
    {
        const float Border = .34f;
        mesh.Paint = MidnightBlue.WithGloss(.3f);
        mesh.AddBox(size.X / 2, size.Y / 2, .14f, new(size.X + Border, size.Y + Border, .2f), edgeRadius: .1f);
    });
}
