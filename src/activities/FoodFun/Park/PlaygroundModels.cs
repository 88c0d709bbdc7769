namespace Mobbi.FoodFun;

/// <summary>3D models of the slide and the swing in the park, in toy units.</summary>
static class PlaygroundModels
{
    /// <summary>Number of steps on the slide.</summary>
    public const int StepCount = 3;

    /// <summary>Index of the top step, where the chute begins.</summary>
    public const int TopStep = StepCount - 1;

    /// <summary>Horizontal depth (run) of a step, in toy units.</summary>
    public const float StepRun = 1.3f;

    /// <summary>Height (rise) of a step, in toy units.</summary>
    public const float StepRise = .9f;

    /// <summary>Height of the swing's crossbar, in toy units.</summary>
    public const float SwingBarHeight = 5;

    /// <summary>Length of the swing's ropes, in toy units.</summary>
    public const float SwingRopeLength = 3.9f;

    /// <summary>Profile of the slide's chute, from top to bottom. The origin is at the base of the top step.</summary>
    public static readonly Vector2[] Chute =
        [new(.6f, 2.7f), new(1.15f, 2.6f), new(1.9f, 1.95f), new(2.65f, 1.15f), new(3.35f, .6f), new(4.1f, .45f)];

    /// <summary>
    /// 3D model of the slide, with three steps leading up to the right, followed by the chute. The origin is at the base of the top step.
    /// </summary>
    public static readonly Toy Slide = new()
    {
        Name = "Slide",
        CollisionShapes = [CollisionShape.Box(new(4, 1.4f, 1.6f), new(1.4f, .7f, 0))],
        Model = Model.Create(static mesh =>
        {
            DrawSlideSteps(mesh);
            DrawChute(mesh);
            mesh.SetPaint(Palette.Ocean).AddStandingBox(4, 0, 0, new(.4f, .35f, 1.5f), edgeRadius: .1f);
            DrawHandrail(mesh);
        }),
    };

    /// <summary>Returns the local x position of the centre of a step. The top step is at 0.</summary>
    public static float GetStepX(int step) => (step - TopStep) * StepRun;

    static void DrawSlideSteps(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Sky, Palette.Lagoon, Palette.Ocean];
        Vector3 blockSize = new(StepRun - .03f, StepRise - .02f, 1.9f);
        for (int step = 0; step < StepCount; step++)
            for (int layer = 0; layer <= step; layer++)
            {
                mesh.SetPaint(colours[step - layer]);
                mesh.AddStandingBox(GetStepX(step), layer * StepRise, 0, blockSize, edgeRadius: .1f);
            }
    }

    static void DrawChute(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddExtruded(CreateBoard(lowerOffset: -.2f, upperOffset: 0), thickness: 1.8f, edgeRadius: .06f);
        mesh.ForBothSides(.95f, z =>
        {
            using var _ = mesh.PushTransform(0, 0, z);
            mesh.AddExtruded(CreateBoard(lowerOffset: -.25f, upperOffset: .22f), thickness: .2f, edgeRadius: .08f);
        });

        // Creates the side view of a board along the slide's chute. The offsets of its edges are measured from the chute.
        Outline CreateBoard(float lowerOffset, float upperOffset)
        {
            var upperEdge = Chute.Select(point => point.Add(y: upperOffset));
            var lowerEdge = Chute.Reverse().Select(point => point.Add(y: lowerOffset));
            return mesh.RoundedOutline(.2f, [.. upperEdge, .. lowerEdge]);
        }
    }

    static void DrawHandrail(MeshBuilder mesh)
    {
        const float Z = .85f;
        mesh.SetPaint(Palette.Milk);
        mesh.AddTube(radius: .09f, segments: 8, new(-3.2f, .8f, Z), new(-3.1f, 2.1f, Z), new(-.6f, 3.9f, Z), new(.5f, 3.9f, Z),
            new(.6f, 2.6f, Z));
    }

    public static readonly Toy SwingFrame = new()
    {
        Name = "Swing",
        // The collision shapes surround the rider, who has a separate collider.
        CollisionShapes =
        [
            CollisionShape.Box(new(3.6f, .9f, .8f), new(0, SwingBarHeight, 0)),
            CollisionShape.Box(new(3.6f, 1, 2.6f), new(0, .5f, 0)),
            CollisionShape.Box(new(3.6f, SwingBarHeight, .2f), new(0, SwingBarHeight / 2, -1.1f)),
        ],
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Honey).AddTube(radius: .17f, segments: 10, new(-1.8f, SwingBarHeight, 0), new(1.8f, SwingBarHeight, 0));
            mesh.SetPaint(Palette.Ocean);
            mesh.ForBothSides(1.6f, x => mesh.ForBothSides(1.3f, z => DrawLeg(x, z)));

            void DrawLeg(float x, float z) => mesh.AddTube(radius: .14f, segments: 10, new(x * 1.1f, 0, z), new(x, SwingBarHeight, 0));
        }),
    };

    /// <summary>3D model of the swing's seat and ropes. The origin is at the top of the ropes.</summary>
    public static readonly Model SwingSeat = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk)
            .ForBothSides(.95f, x => mesh.AddTube(radius: .05f, segments: 6, new(x, 0, 0), new(x, -SwingRopeLength, 0)));
        mesh.SetPaint(Palette.Poppy).AddBox(0, -SwingRopeLength - .1f, 0, new(2.15f, .2f, 1), edgeRadius: .09f);
    });
}
