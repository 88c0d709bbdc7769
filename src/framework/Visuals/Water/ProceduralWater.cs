namespace Mobbi.VyxWater;

/// <summary>
/// Water that is seen from the side. Its surface is a row of springs: a long wave moves along it, the whole surface moves up and down, and
/// splashes cause ripples to both sides. Not simulated while it is invisible.
/// </summary>
public class ProceduralWater : Component
{
    // Minimum speed of a splash that emits drops, in units per second.
    const float SlowSplashSpeed = 5;

    // Speed of a splash with the largest drops, in units per second.
    const float FastSplashSpeed = 40;

    // Maximum time by which the surface advances in a frame, in seconds.
    const float MaxTimeStep = .0167f;

    // Interval at which the range of ripples decreases after a splash, in seconds.
    const float fluidFadeOutPause = .5f;

    static readonly int splash = Animator.Hash("Splash");

    /// <summary>Width and height of the water, in units. The width is rounded up to whole segments.</summary>
    public Vector2 waterSize = new(100, 10);

    /// <summary>Additional width on both sides, in units.</summary>
    public float extraEdge = 25;

    /// <summary>Distance between two points of the surface, in units.</summary>
    public float widthSegSpacing = 1;

    /// <summary>Height of the upper part of the mesh, which moves with the surface, in units.</summary>
    public float waterEdgeHeight = 1;

    /// <summary>Strength of the force that pulls the surface towards the long wave.</summary>
    public float waterStiffness = 1;

    /// <summary>Fraction of its velocity that the surface loses in each physics step.</summary>
    public float damping = .025f;

    /// <summary>Factor from the speed of a splash to the velocity of the surface.</summary>
    public float splashMultiplier = .5f;

    /// <summary>Fraction of the height difference that each point passes on to its neighbours.</summary>
    public float spread = .5f;

    /// <summary>Number of passes in which ripples spread in each physics step, right after a splash.</summary>
    public int fluidityIterations = 4;

    /// <summary>Height of the long wave, in units.</summary>
    public float idleWaveHeight = .5f;

    /// <summary>Half the length of the long wave, in units.</summary>
    public float idleWaveLength = 10;

    /// <summary>Speed of the long wave, in units per second.</summary>
    public float waveSpeed = 1;

    public ShaderMaterial? waterEdgeMaterial;

    /// <summary>Material of the stencil mask in the shape of the water. Objects behind the water can be visible within the mask.</summary>
    public ShaderMaterial? stencilMaskMaterial;

    /// <summary>Prefab of a splash. Its animator must have the trigger "Splash", and show nothing otherwise.</summary>
    public SceneObject? splashPrefab;

    public int splashPoolSize;

    Coroutine? calming;
    MeshRenderer? renderer;
    DynamicMesh waterMesh = new();
    float[] velocities = [];
    float[] accelerations = [];
    float[] ypositions = [];
    float[] leftDeltas = [];
    float[] rightDeltas = [];
    float[] waveHeights = [];
    Animator[] splashAnimators = [];
    double startTime;
    float wavePos;
    int dynamicFluidityIterations = 1;
    int splashAnimatorsPointer;

    /// <summary>X coordinate of the left edge of the screen, when the water was started.</summary>
    public float LeftBoundingPoint { get; set; }

    /// <summary>X coordinate of the right edge of the screen, when the water was started.</summary>
    public float RightBoundingPoint { get; set; }

    /// <summary>Number of segments of the surface.</summary>
    public int WidthSegments { get; private set; }

    /// <summary>Number of segments of the long wave.</summary>
    public int WaveSegments => waveHeights.Length;

    /// <summary>Vertices of the mesh, beginning with the surface from left to right.</summary>
    internal IReadOnlyList<Vector3> Surface => waterMesh.Vertices;

    /// <summary>Creates the mesh. Has no effect if it already exists.</summary>
    public void InitWater()
    {
        if (WidthSegments > 0) return;
        WidthSegments = Math.Max((int)MathF.Ceiling(waterSize.X / widthSegSpacing - 1e-3f), 1);
        waterSize.X = WidthSegments * widthSegSpacing;
        BuildMesh();
        int points = WidthSegments + 1;
        velocities = new float[points];
        accelerations = new float[points];
        ypositions = new float[points];
        leftDeltas = new float[points];
        rightDeltas = new float[points];
        dynamicFluidityIterations = 0;

        int waveSegments = Math.Max((2 * idleWaveLength / widthSegSpacing).Rounded(), 1);
        idleWaveLength = widthSegSpacing * waveSegments / 2;
        waveHeights = new float[waveSegments];
        UpdateWaveHeights();
        for (int k = 1; k < WidthSegments; k++) ypositions[k] = waveHeights[k % waveSegments];
    }

    /// <summary>Causes ripples and, if the velocity is high enough, emits drops.</summary>
    /// <param name="velocity">Velocity of the object that enters or leaves the water. If Y is negative, the surface is pushed down,
    /// otherwise up.</param>
    /// <param name="pos">Position in world space.</param>
    public void Splash(Vector3 pos, Vector2 velocity)
    {
        float speed = velocity.Length();
        if (speed > SlowSplashSpeed && splashAnimators.Length > 0)
        {
            var drops = splashAnimators[splashAnimatorsPointer];
            // The animator may be on a child of the prefab.
            var root = drops.Transform.Root;
            root.Position = pos;
            root.LocalScale = new(1 + 2 * Utils.Normalize(speed, SlowSplashSpeed, FastSplashSpeed));
            drops.SetTrigger(splash);
            splashAnimatorsPointer = (splashAnimatorsPointer + 1) % splashAnimators.Length;
        }
        int index = (int)MathF.Floor((pos.X - Transform.Position.X + waterSize.X / 2) / widthSegSpacing);
        if (index < 1 || index >= WidthSegments) return;
        float surfaceVelocity = (velocity.Y >= 0 ? speed : -speed) * splashMultiplier;
        velocities[index] = surfaceVelocity;
        velocities[index + 1] = surfaceVelocity;
        Restart(ref calming, FadeOutFluidity());
    }

    /// <summary>Calculates the heights of the long wave at its current position.</summary>
    public void UpdateWaveHeights()
    {
        float x = wavePos;
        for (int k = 0; k < waveHeights.Length; k++)
        {
            waveHeights[k] = GetTargetHeight(x);
            x += widthSegSpacing;
            if (x > 2 * idleWaveLength) x -= 2 * idleWaveLength;
        }
    }

    /// <summary>Returns the height of the long wave.</summary>
    /// <param name="x">Position within the wave, from 0 to twice <see cref="idleWaveLength"/>.</param>
    public float GetTargetHeight(float x) => x <= idleWaveLength
        ? Tween.QuadInOut(x, 0, idleWaveHeight, idleWaveLength)
        : Tween.QuadInOut(x - idleWaveLength, idleWaveHeight, -idleWaveHeight, idleWaveLength);

    protected override void OnStarted()
    {
        startTime = Time.Now;
        InitWater();
        if (splashPrefab is { } template) splashAnimators = [.. Enumerable.Range(0, splashPoolSize).Select(_ => AddSplash(template))];
        if (Camera.Main is not { } camera) return;
        float height = camera.OrthographicSize ?? (Transform.Position.Z - camera.Transform.Position.Z) / camera.ProjectionScale;
        float half = height * Screen.Width / Screen.Height;
        LeftBoundingPoint = camera.Transform.Position.X - half;
        RightBoundingPoint = camera.Transform.Position.X + half;
    }

    Animator AddSplash(SceneObject template)
    {
        var drops = template.Copy(isActive: true);
        drops.MoveToScene(Object.Scene);
        return drops.RequireInChildren<Animator>();
    }

    // Stops the spreading of ripples, because the coroutine that would reduce their range has stopped.
    protected override void OnDisabled() => dynamicFluidityIterations = 0;

    protected override void OnPhysicsStep()
    {
        if (renderer is not { IsVisible: true }) return;
        wavePos = (wavePos + Time.PhysicsStep * waveSpeed).Wrapped(2 * idleWaveLength);
        UpdateWaveHeights();
        for (int k = 0; k < velocities.Length; k++)
        {
            accelerations[k] = -waterStiffness * (ypositions[k] - waveHeights[k % waveHeights.Length]) - velocities[k] * damping;
            velocities[k] += accelerations[k];
        }
        for (int pass = 0; pass < dynamicFluidityIterations; pass++)
            for (int k = 1; k < WidthSegments; k++)
            {
                leftDeltas[k] = spread * (ypositions[k] - ypositions[k - 1]);
                velocities[k - 1] += leftDeltas[k];
                rightDeltas[k] = spread * (ypositions[k] - ypositions[k + 1]);
                velocities[k + 1] += rightDeltas[k];
            }
    }

    protected override void OnUpdate()
    {
        if (renderer is not { IsVisible: true }) return;
        // The whole surface moves slowly up and down, slightly below its position.
        float waveHeight = MathF.Sin((float)(Time.Now - startTime)) * idleWaveHeight * .5f - .25f;
        float step = MathF.Min(Time.Delta, MaxTimeStep);
        float half = waterEdgeHeight / 2;
        var points = waterMesh.Vertices;
        for (int k = 1; k < WidthSegments; k++)
        {
            ypositions[k] += step * velocities[k];
            ypositions[k - 1] += step * leftDeltas[k] * dynamicFluidityIterations;
            ypositions[k + 1] += step * rightDeltas[k] * dynamicFluidityIterations;
            float height = waveHeight + ypositions[k];
            points[k] = points[k].With(y: height + half);
            points[WidthSegments + 1 + k] = points[WidthSegments + 1 + k].With(y: height - half);
        }
        waterMesh.Upload();
    }

    // Reduces the range of the ripples gradually after a splash.
    IEnumerator<Wait> FadeOutFluidity()
    {
        for (dynamicFluidityIterations = fluidityIterations; dynamicFluidityIterations > 0; dynamicFluidityIterations--)
            yield return Wait.Seconds(fluidFadeOutPause);
    }

    // Creates three rows of vertices: the surface, the lower edge of the moving part, and the ground.
    void BuildMesh()
    {
        waterMesh = new();
        float half = waterEdgeHeight / 2;
        float aspect = waterSize.X / waterSize.Y;
        ReadOnlySpan<(float Height, float Spot)> rows =
            [(half, 1), (-half, 1 - waterEdgeHeight / waterSize.Y), (half - waterSize.Y, 0)];
        foreach (var (height, spot) in rows)
            for (int k = 0; k <= WidthSegments; k++)
            {
                float edge = k == 0 ? -extraEdge : k == WidthSegments ? extraEdge : 0;
                waterMesh.Vertices.Add(new(k * widthSegSpacing - waterSize.X / 2 + edge, height, 0));
                waterMesh.TextureCoordinates.Add(new(aspect * k / WidthSegments, spot));
            }
        int row = WidthSegments + 1;
        for (int j = 0; j < WidthSegments; j++)
            waterMesh.Triangles.AddRange([j, j + 1, j + row, j + 1, j + 1 + row, j + row, j + row, j + 1 + row, j + 2 * row,
                j + 1 + row, j + 1 + 2 * row, j + 2 * row]);
        waterMesh.Upload();

        renderer = Object.GetOrAdd<MeshRenderer>();
        renderer.Mesh = waterMesh;
        renderer.SharedMaterial = waterEdgeMaterial ?? renderer.SharedMaterial;
        var mask = new SceneObject("WaterMaskGO", Transform) { Layer = Object.Layer }.Add<MeshRenderer>();
        mask.Mesh = waterMesh;
        mask.SharedMaterial = stencilMaskMaterial;
        mask.MaskMode = MaskMode.Hole;
    }
}
