using static Mobbi.FamilyCamping.FamilyVan;
using static Toybox.Curves;

namespace Mobbi.FamilyCamping;

/// <summary>3D model of the van's furnishings: a back wall with bunting, and the curtains and awning of the large window.</summary>
static class FamilyVanFurnishings
{
    /// <summary>Adds the back wall, the bunting, the curtains and the awning to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawBackWall(mesh);
        DrawBunting(mesh);
        DrawCurtains(mesh);
        DrawAwning(mesh);
    }

    // Adds the geometry of the bright back wall of the van's cabin, behind the family.
    static void DrawBackWall(MeshBuilder mesh)
    {
        const float WallHeight = Height - Bodywork.UndersideHeight - .3f;
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .45f).Unlit(glow: .35f);
        using var _ = mesh.PushTransform((Back + WindowFront) / 2 + .15f, Bodywork.UndersideHeight + .2f, -NearSide - .26f);
        mesh.AddStandingBox(new(WindowFront - Back, WallHeight, .1f), edgeRadius: .03f, steps: 1);
    }

    // Adds the geometry of a row of flags on the back wall of the van's cabin, which hangs lower in the middle.
    static void DrawBunting(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Ocean, Palette.Poppy, Palette.Leaf, Palette.Plum];
        for (int i = 0; i < 8; i++)
        {
            float sag = .3f * Arc(i, -1, 8);
            mesh.Paint = colours[i % colours.Length].Unlit(glow: .3f);
            using var _ = mesh.PushTransform(WindowBack + .4f + .7f * i, 4 - sag, -NearSide - .35f);
            mesh.AddExtruded(mesh.RoundedOutline(.04f, new(0, -.55f), new(.27f, 0), new(-.27f, 0)), thickness: .04f, edgeRadius: .01f);
        }
    }

    static void DrawCurtains(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy.Mix(Palette.Milk, .2f).WithGloss(.1f);
        DrawCurtain(mesh, WindowBack, inward: 1);
        DrawCurtain(mesh, WindowFront, inward: -1);
    }

    // Adds a curtain at an edge of the van's window to the mesh. Inward is the direction from this edge to the middle of the window, 1 or
    // -1.
    static void DrawCurtain(MeshBuilder mesh, float edge, int inward)
    {
        const float Top = Height - .4f;
        using var _ = mesh.PushTransform(edge, 0, NearSide + .02f);
        Vector2[] outline =
            [new(0, SillHeight), new(.3f * inward, SillHeight), new(.16f * inward, 3.1f), new(.75f * inward, Top), new(0, Top)];
        // Outlines run anticlockwise.
        if (inward < 0) Array.Reverse(outline);
        mesh.AddExtruded(mesh.RoundedOutline(.08f, outline), thickness: .14f, edgeRadius: .05f);
    }

    static void DrawAwning(MeshBuilder mesh)
    {
        const int StripeCount = 11;
        const float StripeWidth = .56f;
        const float Left = -StripeWidth / 2;
        const float Right = StripeWidth / 2;
        for (int i = 0; i < StripeCount; i++)
        {
            mesh.Paint = (i % 2 == 0 ? Palette.Carrot : Palette.Milk).WithGloss(.15f);
            Vector3 position = new(WindowBack + .05f + i * StripeWidth, Height - .1f, NearSide - .02f);
            using var _ = mesh.PushTransform(position, pitch: 40);
            var stripe = mesh.RoundedOutline(.22f, new(Left, -.75f), new(Right, -.75f), new(Right, .15f), new(Left, .15f));
            mesh.AddExtruded(stripe, thickness: .08f, edgeRadius: .03f);
        }
    }
}
