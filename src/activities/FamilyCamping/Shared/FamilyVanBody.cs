using static Mobbi.FamilyCamping.FamilyVan;

namespace Mobbi.FamilyCamping;

/// <summary>3D model of the family's van without its roof. The x axis of the mesh points forward.</summary>
static class FamilyVanBody
{
    const float BonnetFront = Front + .75f;

    static readonly Colour turquoise = new(0x19BDB8);

    /// <summary>Adds the van's body to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        var dimensions = new CoachDimensions(Back, Front) { Width = Width, Height = Height, SillHeight = SillHeight };
        mesh.AddCoachBody(dimensions, Palette.Milk, roof: null, Axles, (2.35f, Front), (WindowBack, WindowFront));
        FamilyVanFurnishings.Draw(mesh);
        DrawLadder(mesh);
        DrawLowerBody(mesh);
        DrawStripe(mesh);
        mesh.DrawOnBothSides(x: .1f, y: 1.15f, Width + .14f, DrawEmblem);
        mesh.AddTiltedSteeringWheel(x: Front - .85f, y: 2.35f);
        mesh.AddFrontEnd(BonnetFront, height: 1.35f, sideOffset: .9f, Palette.Milk, lampSize: .34f);
        mesh.AddTailLamps(x: Back - .05f, y: 1.5f, sideOffset: 1.2f);
        mesh.AddBumper(x: Back - .1f, y: .75f, Width - .2f, Palette.Milk);
        DrawExhaustPipe(mesh);
        DrawSleepingBags(mesh);
    }

    static void DrawLadder(MeshBuilder mesh)
    {
        const float LeftRail = Back + .2f;
        const float RightRail = Back + .75f;
        const float LadderZ = NearSide - .1f;
        const float LowestRung = SillHeight + .35f;
        const float RungSpacing = .55f;
        mesh.Paint = Palette.Carrot;
        foreach (float x in (float[])[LeftRail, RightRail])
            mesh.AddTube(radius: .06f, segments: 6, new(x, SillHeight, LadderZ), new(x, Height - .15f, LadderZ));
        for (float y = LowestRung; y < Height - .3f; y += RungSpacing)
            mesh.AddTube(radius: .05f, segments: 6, new(LeftRail, y, LadderZ), new(RightRail, y, LadderZ));
    }

    // Adds the geometry of the turquoise part of the van's body below the windows, and the bonnet.
    static void DrawLowerBody(MeshBuilder mesh)
    {
        const float Bottom = Bodywork.UndersideHeight - .05f;
        const float Top = SillHeight - .08f;
        mesh.Paint = turquoise;
        var outline =
            mesh.CreateBodyOutline(cornerRadius: .2f, Bottom, archRadius: 1.02f, Axles, new(Back - .06f, Top), new(Front + .08f, Top));
        mesh.AddExtruded(outline, Width + .1f, edgeRadius: .16f);
        mesh.AddSideProfile(Width - .1f, cornerRadius: .6f, edgeRadius: .35f,
            new(Front - .6f, Bottom), new(BonnetFront, Bottom),
            new(BonnetFront - .05f, SillHeight - .15f), new(Front - .6f, SillHeight + .2f));
    }

    static void DrawStripe(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot;
        using var _ = mesh.PushTransform(.1f, SillHeight - .3f, 0);
        mesh.AddBox(new(Front - Back + .22f, .17f, Width + .18f), edgeRadius: .07f);
    }

    // Adds the emblem on a side of the van to the mesh: a mountain and the sun.
    static void DrawEmblem(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(mesh.RoundedOutline(.08f, new(-1.1f, -.36f), new(.5f, -.36f), new(-.3f, .5f)), thickness: .1f, edgeRadius: .04f);
        mesh.Paint = Palette.Honey;
        mesh.AddExtruded(Outline.Circle(new(.72f, .1f), radius: .32f, segments: 16), thickness: .1f, edgeRadius: .04f);
    }

    static void DrawExhaustPipe(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .4f);
        mesh.AddTube(radius: .13f, segments: 8, new(Back + .4f, .5f, -1), new(Back - .55f, .5f, -1));
    }

    // Adds the geometry of three rolled sleeping bags on the back of the van, one above the other.
    static void DrawSleepingBags(MeshBuilder mesh)
    {
        const float X = Back - .42f;
        foreach (var (y, colour) in new[] { (1.55f, Palette.Poppy), (2.4f, Palette.Honey), (3.25f, Palette.Plum) })
        {
            mesh.Paint = colour.WithGloss(.2f);
            mesh.AddTube(radius: .45f, segments: 12, new(X, y, -.85f), new(X, y, .85f));
        }
    }
}
