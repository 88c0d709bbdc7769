namespace Mobbi.ConstructionSite;

/// <summary>3D model of the snack stall with its striped awning, in world units. The front edge of the counter is at z = 0.</summary>
static class SnackStallModel
{
    /// <summary>Height of the counter's top above the ground, in units.</summary>
    public const float CounterHeight = 1;

    /// <summary>Colour of the cream-coloured parts of the stall, the sauce bottle and the parasol.</summary>
    public static readonly Colour Cream = new(0xFFF1D2);

    const float HutWidth = 3.2f;

    /// <summary>Width of each stripe of the awning and each board of the counter, in units.</summary>
    const float StripeWidth = .45f;

    /// <summary>3D model of the counter, the back wall and the awning.</summary>
    public static Model Hut { get; } = Model.Create(mesh =>
    {
        DrawCounter(mesh);
        DrawBackWall(mesh);
        DrawPosts(mesh);
        DrawAwning(mesh);
    });

    static void DrawCounter(MeshBuilder mesh)
    {
        const int BoardCount = 7;
        const float TopThickness = .1f;
        mesh.SetPaint(Cream).AddStandingBox(0, 0, .35f, new(HutWidth, CounterHeight - .08f, .6f), edgeRadius: .06f);
        for (int board = 0; board < BoardCount; board++)
        {
            float x = (board - BoardCount / 2) * StripeWidth;
            mesh.SetPaint(GetStripeColour(board)).AddStandingBox(x, .1f, .04f, new(.42f, .72f, .06f), edgeRadius: .03f, steps: 1);
        }
        mesh.SetPaint(Palette.Honey)
            .AddStandingBox(0, CounterHeight - TopThickness, .3f, new(3.5f, TopThickness, .85f), edgeRadius: .04f);
    }

    static Colour GetStripeColour(int index) => index % 2 == 0 ? Palette.Poppy : Cream;

    /// <summary>Adds the back wall of the snack stall with a shelf, and the platform on which the cook stands.</summary>
    static void DrawBackWall(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lagoon.Mix(Palette.Sky, .4f)).AddStandingBox(0, 0, 1.65f, new(HutWidth, 3, .14f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Straw).AddStandingBox(0, 0, 1.15f, new(3.1f, .5f, .9f), edgeRadius: .04f, steps: 1);
        mesh.SetPaint(Palette.Straw).AddStandingBox(1, 1.75f, 1.5f, new(1, .06f, .25f), edgeRadius: .02f, steps: 1);
    }

    static void DrawPosts(MeshBuilder mesh)
    {
        const float Z = .55f;
        mesh.SetPaint(Cream).ForBothSides(1.55f, x => mesh.AddTube(radius: .06f, segments: 8, new(x, .9f, Z), new(x, 2.9f, Z)));
    }

    /// <summary>Adds the striped awning of the snack stall, with a round flap at the front of each stripe.</summary>
    static void DrawAwning(MeshBuilder mesh)
    {
        const int StripeCount = 8;
        for (int stripe = 0; stripe < StripeCount; stripe++)
        {
            float x = (stripe - (StripeCount - 1) / 2f) * StripeWidth;
            mesh.Paint = GetStripeColour(stripe);
            using (mesh.PushTransform(new Vector3(x, 3.05f, .85f), pitch: -14))
                mesh.AddBox(new(StripeWidth, .1f, 1.8f), edgeRadius: .03f, steps: 1);
            using (mesh.PushTransform(x, 2.8f, 0)) mesh.AddUprightDisc(StripeWidth / 2, thickness: .07f, edgeRadius: .03f, segments: 16);
        }
    }
}
