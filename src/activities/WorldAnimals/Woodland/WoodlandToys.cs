namespace Mobbi.WorldAnimals;

/// <summary>Models of the woodland scene: the stepped hill, the trees and the burrows. The hill is in world units.</summary>
static class WoodlandToys
{
    /// <summary>Number of positions on the trail over the hill: the steps, and a position on the ground on each side.</summary>
    public const int SpotCount = 13;

    /// <summary>Index of the highest position on the trail over the hill.</summary>
    public const int TopSpotIndex = 6;

    /// <summary>Width of a step of the hill, in units.</summary>
    public const float StepWidth = .8f;

    /// <summary>Height of a step of the hill, in units.</summary>
    public const float StepHeight = .5f;

    static readonly Colour earth = new(0x9C6A48);
    static readonly Colour moss = new(0xB9A83E);
    static readonly Colour amber = new(0xE39A2F);
    static readonly Colour rust = new(0xC8562E);

    /// <summary>Z coordinate of the front of the hill.</summary>
    const float FrontZ = -.62f;

    /// <summary>Z coordinate of the back of the hill.</summary>
    const float BackZ = 1.3f;

    /// <summary>Z coordinate of the two positions of the trail on the ground, in front of the hill.</summary>
    const float GroundSpotZ = -1.1f;

    public static readonly Model Hill = Model.Create(static mesh =>
    {
        for (int step = 1; step < SpotCount - 1; step++) DrawStep(mesh, step);
    });

    /// <summary>Creates a tree that is as high as the hill, with a treetop for the squirrel.</summary>
    /// <param name="lean">Horizontal offset of the treetop from the trunk, in model units.</param>
    public static Toy CreateGreatTree(float lean) => new()
    {
        Name = "Great tree",
        CollisionShapes = [CollisionShape.Sphere(1.9f, new(lean, 6.6f, 0))],
        Model = Model.Create(mesh =>
        {
            DrawTrunkAndBranch(mesh, lean);
            DrawAmberFoliage(mesh, lean);
            DrawRustFoliage(mesh, lean);
        }),
    };

    public static readonly Toy Burrow = new()
    {
        Name = "Burrow",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = earth.WithGloss(.1f);
            mesh.AddRevolved(segments: 24, edgeRadius: .06f, new(.62f, -.05f), new(1.05f, -.05f), new(.86f, .2f), new(.66f, .16f));
            mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .5f).WithGloss(0);
            mesh.AddRevolved(segments: 20, edgeRadius: .01f, new(0, .03f), new(.7f, .03f), new(.7f, .05f), new(0, .05f));
        }),
    };

    /// <summary>
    /// Returns a position on the trail over the hill. The first and the last position are on the ground in front of the hill.
    /// </summary>
    public static Vector3 GetSpotPosition(int index)
    {
        int stepsFromTop = Math.Abs(index - TopSpotIndex);
        bool isOnGround = index is 0 or SpotCount - 1;
        return new((index - TopSpotIndex) * StepWidth, StepHeight * (TopSpotIndex - stepsFromTop), isOnGround ? GroundSpotZ : 0);
    }

    static void DrawStep(MeshBuilder mesh, int step)
    {
        const float Depth = BackZ - FrontZ;
        const float CentreZ = (FrontZ + BackZ) / 2;
        var position = GetSpotPosition(step);
        float x = position.X;
        float top = position.Y;
        mesh.Paint = earth.Mix(Palette.Cocoa, .12f * (step % 3)).WithGloss(.1f);
        mesh.AddStandingBox(x, -.2f, CentreZ, new(StepWidth + .02f, top + .08f, Depth), edgeRadius: .1f);
        mesh.Paint = moss.Mix(amber, .2f + .25f * (step % 2)).WithGloss(.15f);
        mesh.AddStandingBox(x, top - .16f, CentreZ - .05f, new(StepWidth + .08f, .16f, Depth + .12f), edgeRadius: .07f);
        DrawPebbles(mesh, step, x, top);
    }

    static void DrawPebbles(MeshBuilder mesh, int step, float x, float top)
    {
        mesh.Paint = earth.Mix(Palette.Milk, .3f).WithGloss(.1f);
        for (float y = .25f; y < top - .35f; y += .5f)
        {
            float offset = .22f * MathF.Sin(step * 3 + y * 7);
            mesh.AddSphere(new(x + offset, y, FrontZ), new Vector3(.13f, .08f, .06f), detail: 4);
        }
    }

    static void DrawTrunkAndBranch(MeshBuilder mesh, float lean)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Berry, .15f).WithGloss(.15f);
        mesh.AddTube(12, t => .75f - .35f * t, new(0, -.3f, 0), new(lean * .1f, 2.5f, 0), new(lean * .7f, 5, 0), new(lean, 6.5f, 0));
        mesh.AddTube(8, t => .3f - .14f * t, new(lean * .5f, 4.2f, 0), new(-lean * .6f, 5, -.4f), new(-lean * 1.4f, 5.15f, -.6f));
    }

    static void DrawAmberFoliage(MeshBuilder mesh, float lean)
    {
        ReadOnlySpan<Vector4> foliage =
        [
            new(lean, 7, .2f, 1.5f),
            new(lean - 1.4f, 6.3f, .3f, 1.05f),
            new(lean + 1.4f, 6.4f, .2f, 1.1f),
            new(lean, 8, .2f, .9f),
        ];
        mesh.Paint = amber.WithGloss(.25f);
        mesh.AddMetaballs(foliage, blendDistance: .3f, detail: 11);
    }

    static void DrawRustFoliage(MeshBuilder mesh, float lean)
    {
        ReadOnlySpan<Vector4> foliage =
        [
            new(lean + .7f, 6, -.7f, .85f),
            new(lean - .7f, 7.4f, -.5f, .75f),
            new(-lean * 1.5f, 5.5f, -.3f, .55f),
        ];
        mesh.Paint = rust.WithGloss(.25f);
        mesh.AddMetaballs(foliage, blendDistance: .15f, detail: 9);
    }
}
