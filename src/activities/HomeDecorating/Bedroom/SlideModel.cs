using Mobbi.Paths;
using static Mobbi.HomeDecorating.BedroomToys;
using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>3D model and dimensions of the bedroom slide, in scene units.</summary>
static class SlideModel
{
    /// <summary>Height of the platform at the top of the slide, in units.</summary>
    public const float TowerHeight = 1.62f;

    /// <summary>Height of the step beside the slide, in units.</summary>
    public const float StepHeight = .8f;

    /// <summary>Bézier control points of the path that figures slide down, in the slide's local space.</summary>
    public static readonly Vector3[] SlidePath =
        [new(-.5f, TowerHeight, 0), new(-1.5f, 1.5f, 0), new(-2, .2f, 0), new(-3.4f, .27f, 0)];

    /// <summary>Position on the step that figures hop onto on their way up, in the slide's local space.</summary>
    public static readonly Vector3 StepPosition = new(1.12f, StepHeight, 0);

    /// <summary>Position on the floor where figures wait to climb the slide, in the slide's local space.</summary>
    public static readonly Vector3 SlideEndPosition = new(1.3f, 0, -1.45f);

    /// <summary>3D model of a slide with a tower, a step and a chute.</summary>
    public static readonly Model Slide = Model.Create(static mesh =>
    {
        const float TowerX = .05f;
        const float StepX = 1.12f;
        const float RailingX = -.45f;
        var path = GetPointsOnChute(sectionCount: 25);
        for (int i = 1; i < path.Length; i++) DrawChuteSection(path[i - 1], path[i]);
        DrawChuteEdges();
        DrawChuteFoot();
        DrawTower();
        DrawStep();
        DrawStar(new(TowerX, .78f, -.69f), Honey, radius: .36f, thickness: .1f, edgeRadius: .04f);
        DrawStar(new(StepX, .36f, -.62f), Milk, radius: .2f, thickness: .08f, edgeRadius: .03f);
        foreach (float z in stackalloc[] { -.62f, .62f }) DrawRailingPost(z);

        void DrawChuteSection(Vector3 start, Vector3 end)
        {
            var rotation = Matrix4x4.CreateFromQuaternion(Angle.LookRotation(end - start));
            var translation = Matrix4x4.CreateTranslation((end + start) / 2);
            float length = Vector3.Distance(end, start) + .07f;
            mesh.Paint = Honey.WithGloss(.6f);
            using (mesh.PushTransform(rotation * translation))
                mesh.AddBox(0, -.07f, 0, new(1.05f, .12f, length), edgeRadius: .03f, steps: 1);
        }

        void DrawChuteEdges()
        {
            mesh.Paint = Honey.Mix(Carrot, .35f).WithGloss(.6f);
            foreach (float z in stackalloc[] { -.55f, .55f })
                mesh.AddTube(radius: .12f, segments: 12, [.. path.Select(point => point.Add(y: .05f, z: z))]);
        }

        // Draws the support at the lower end of the chute.
        void DrawChuteFoot()
        {
            mesh.Paint = Lilac.WithGloss(.4f);
            mesh.AddStandingBox(-2.9f, 0, 0, new(.5f, .16f, 1.1f), edgeRadius: .06f);
        }

        void DrawTower()
        {
            mesh.Paint = Lilac.WithGloss(.4f);
            mesh.AddStandingBox(TowerX, 0, 0, new(1.25f, TowerHeight - .14f, 1.35f), edgeRadius: .1f);
            mesh.Paint = MidnightBlue.WithGloss(.4f);
            mesh.AddStandingBox(TowerX, TowerHeight - .16f, 0, new(1.38f, .16f, 1.48f), edgeRadius: .07f);
        }

        void DrawStep()
        {
            mesh.Paint = MidnightBlue.WithGloss(.4f);
            mesh.AddStandingBox(StepX, 0, 0, new(.95f, StepHeight - .12f, 1.2f), edgeRadius: .09f);
            mesh.Paint = Lilac.Mix(Milk, .35f).WithGloss(.4f);
            mesh.AddStandingBox(StepX, StepHeight - .14f, 0, new(1, .14f, 1.26f), edgeRadius: .06f);
        }

        void DrawStar(Vector3 position, Colour colour, float radius, float thickness, float edgeRadius)
        {
            mesh.Paint = colour.WithGloss(.5f);
            using (mesh.PushTransform(position)) mesh.AddExtruded(Symbols.CreateStar(mesh, radius), thickness, edgeRadius);
        }

        void DrawRailingPost(float z)
        {
            mesh.Paint = Lilac.Mix(Milk, .35f).WithGloss(.4f);
            mesh.AddTube(radius: .075f, segments: 10, new(RailingX, TowerHeight, z), new(RailingX, TowerHeight + .75f, z));
            mesh.Paint = Honey.WithGloss(.6f);
            mesh.AddSphere(new(RailingX, TowerHeight + .82f, z), radius: .14f, detail: 6);
        }
    });

    /// <summary>Returns the ends of the given number of consecutive sections of the chute, from top to bottom.</summary>
    public static Vector3[] GetPointsOnChute(int sectionCount) => [.. Enumerable.Range(0, sectionCount + 1).Select(i =>
        WayPath.Bezier.GetPoint(SlidePath[0], SlidePath[1], SlidePath[2], SlidePath[3], i / (float)sectionCount))];
}
