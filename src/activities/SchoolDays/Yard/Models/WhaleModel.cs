namespace Mobbi.SchoolDays;

/// <summary>3D model of the whale-shaped climbing frame, and the positions of its parts.</summary>
static class WhaleModel
{
    public const float HeadRadius = 2.1f;
    public const float HatchRadius = .85f;

    /// <summary>Centre of the whale's head.</summary>
    public static readonly Vector3 HeadCentre = new(-2.2f, 2.05f, 0);

    /// <summary>Position of the seat on the whale's fin.</summary>
    public static readonly Vector3 FinSeatPosition = new(-.3f, 1.5f, -2.35f);

    /// <summary>Pivot position of the whale's tail.</summary>
    public static readonly Vector3 TailPivot = new(4.55f, 2.35f, 0);

    /// <summary>Centre of the hatch in the whale's side.</summary>
    public static readonly Vector3 HatchCentre = new(1.2f, 1.85f, -1.78f);

    /// <summary>Position of the whale's blowhole, where the water spouts out.</summary>
    public static readonly Vector3 BlowholePosition = new(.5f, 3.85f, 0);

    public static readonly Colour Skin = new(0x3A86E0);
    public static readonly Colour PaleSkin = new(0x7DB8F4);
    static readonly Colour belly = new(0xE4F2FB);
    static readonly Vector3 bellyCentre = new(-1.75f, .95f, -.1f);
    static readonly Vector3 bellyRadii = new(2.5f, .98f, 2.06f);

    /// <summary>3D model of the whale's body and slide, without the tail and the hatch.</summary>
    public static readonly Model Body = Model.Create(static mesh =>
    {
        DrawWhaleBody(mesh);
        DrawBellyGrooves(mesh);
        DrawWhaleFace(mesh);
        DrawSeatFin(mesh);
        WhaleSlideModel.DrawDeck(mesh);
        DrawBlowhole(mesh);
        DrawHatchOpening(mesh);
        WhaleSlideModel.DrawChute(mesh);
    });

    static void DrawWhaleBody(MeshBuilder mesh)
    {
        Vector4[] bodyBalls =
        [
            new(HeadCentre.X, HeadCentre.Y, HeadCentre.Z, HeadRadius),
            new(.1f, 1.95f, 0, 1.95f),
            new(2.3f, 1.6f, 0, 1.35f),
            new(3.9f, 1.65f, 0, .75f),
        ];
        mesh.SetPaint(Skin.WithGloss(.5f)).AddMetaballs(bodyBalls, blendDistance: 1, detail: 16, floor: 0);
        mesh.SetPaint(belly.WithGloss(.4f)).AddSphere(bellyCentre, bellyRadii, detail: 12);
    }

    static void DrawBellyGrooves(MeshBuilder mesh)
    {
        const int GrooveCount = 4;
        const int PointsPerGroove = 9;
        mesh.SetPaint(belly.Mix(PaleSkin, .6f));
        for (int i = 0; i < GrooveCount; i++)
        {
            float y = .35f + .3f * i;
            var groove = Enumerable.Range(0, PointsPerGroove).Select(k => GetPointOnBelly(-3.6f + k * .42f, y));
            mesh.AddTube(radius: .05f, segments: 6, [.. groove]);
        }
    }

    /// <summary>Returns a point on the camera-facing side of the whale's belly.</summary>
    static Vector3 GetPointOnBelly(float x, float y)
    {
        // Slightly more than the radius of the whale's belly, so that the grooves are visible.
        const float Depth = 2.07f;
        float squaredDepth = 1 - MathF.Pow((x - bellyCentre.X) / bellyRadii.X, 2) - MathF.Pow((y - bellyCentre.Y) / bellyRadii.Y, 2);
        return new(x, y, bellyCentre.Z - Depth * MathF.Sqrt(MathF.Max(squaredDepth, .02f)));
    }

    /// <summary>Adds the whale's eye and cheek to the mesh, on the side facing the camera.</summary>
    static void DrawWhaleFace(MeshBuilder mesh)
    {
        Vector3 eye = new(-3.1f, 2.55f, -1.72f);
        Vector3 eyeRadii = new(.4f, .48f, .24f);
        mesh.SetPaint(Palette.Milk).AddSphere(eye, eyeRadii, detail: 7);
        Vector3 pupilRadii = new(.26f, .33f, .15f);
        mesh.SetPaint(Palette.Night).AddSphere(eye + new Vector3(-.06f, -.03f, -.14f), pupilRadii, detail: 7);
        var highlight = eye + new Vector3(.03f, .12f, -.28f);
        mesh.SetPaint(Palette.Milk).AddSphere(highlight, radius: .09f, detail: 4);
        Vector3 cheekRadii = new(.34f, .22f, .12f);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(-2.5f, 1.95f, -1.98f), cheekRadii, detail: 6);
    }

    static void DrawSeatFin(MeshBuilder mesh)
    {
        Vector3 finRadii = new(1.15f, .24f, .85f);
        mesh.SetPaint(PaleSkin.WithGloss(.5f)).AddSphere(FinSeatPosition.Add(y: -.2f), finRadii, detail: 9);
    }

    static void DrawBlowhole(MeshBuilder mesh)
    {
        Vector2[] rimProfile = [new(0, 0), new(.34f, 0), new(.3f, .2f), new(0, .12f)];
        mesh.SetPaint(Skin.Mix(Palette.Night, .3f)).AddRevolved(BlowholePosition.Add(y: -.1f), segments: 20, edgeRadius: .05f, rimProfile);
    }

    static void DrawHatchOpening(MeshBuilder mesh)
    {
        using (mesh.PushTransform(HatchCentre.X, HatchCentre.Y, HatchCentre.Z + .12f))
            mesh.SetPaint(Palette.Night.Mix(Skin, .3f)).AddUprightDisc(HatchRadius, thickness: .2f);
        using (mesh.PushTransform(HatchCentre.X, HatchCentre.Y, HatchCentre.Z - .02f))
            mesh.SetPaint(Palette.Honey).AddUprightRing(HatchRadius + .06f, thickness: .12f, segments: 32);
    }
}
