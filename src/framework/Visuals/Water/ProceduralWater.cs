namespace Mobbi.VyxWater;

/// <summary>
/// Water seen from the side. Its surface is a row of springs: a long wave rolls along it, all of it bobs, and whatever splashes sends
/// ripples to both sides. Unseen, it stands still.
/// </summary>
public class ProceduralWater : Component
{
    // Speeds of a splash, in units a second: drops fly from the slow one on, and highest with the fast one.
    const float SlowSplashSpeed = 5;
    const float FastSplashSpeed = 40;

    // Seconds by which the surface moves in a frame at most.
    const float MaxTimeStep = .0167f;

    // Seconds after which ripples run a little less far.
    const float fluidFadeOutPause = .5f;

    static readonly int splash = Animator.Hash("Splash");

    /// <summary>Width and height. The width grows to whole segments.</summary>
    public Vector2 waterSize = new(100, 10);

    /// <summary>Units by which it reaches beyond its width on both sides.</summary>
    public float extraEdge = 25;

    /// <summary>Units between two points of the surface.</summary>
    public float widthSegSpacing = 1;

    /// <summary>Height of the band that moves with the surface.</summary>
    public float waterEdgeHeight = 1;

    /// <summary>How strongly the surface is drawn to its wave.</summary>
    public float waterStiffness = 1;

    /// <summary>The share of its speed that it loses in each physics step.</summary>
    public float damping = .025f;

    /// <summary>The share of a splash's speed that goes into the surface.</summary>
    public float splashMultiplier = .5f;

    /// <summary>The share of the difference in height that each point hands on to its neighbours.</summary>
    public float spread = .5f;

    /// <summary>How far ripples run right after a splash.</summary>
    public int fluidityIterations = 4;

    /// <summary>The height of the wave that always rolls.</summary>
    public float idleWaveHeight = .5f;

    /// <summary>Half its length, in units.</summary>
    public float idleWaveLength = 10;

    /// <summary>Units that it rolls in a second.</summary>
    public float waveSpeed = 1;

    public PaintMaterial? waterEdgeMaterial;

    /// <summary>Paints the stencil mask: a hole in the shape of the water, through which others may show.</summary>
    public PaintMaterial? stencilMaskMaterial;

    /// <summary>Answers to "Splash", and is unseen otherwise.</summary>
    public SceneObject? splashPrefab;

    public int splashPoolSize;

    Coroutine? calming;
    MeshRenderer? look;
    DynamicMesh waterMesh = new();
    float[] velocities = [];
    float[] accelerations = [];
    float[] ypositions = [];
    float[] leftDeltas = [];
    float[] rightDeltas = [];
    float[] waveHeights = [];
    Animator[] splashAnimators = [];
    double started;
    float wavePos;
    int dynamicFluidityIterations = 1;
    int splashAnimatorsPointer;

    /// <summary>The x of the picture's left and right edge, as they were at the start.</summary>
    public float LeftBoundingPoint { get; set; }

    /// <inheritdoc cref="LeftBoundingPoint"/>
    public float RightBoundingPoint { get; set; }

    /// <summary>How many segments its width has.</summary>
    public int WidthSegments { get; private set; }

    /// <summary>Points in one wave.</summary>
    public int WaveSegments => waveHeights.Length;

    /// <summary>The surface over all its points, as they are drawn.</summary>
    internal IReadOnlyList<Vector3> Surface => waterMesh.Vertices;

    /// <summary>Builds the water. It happens once.</summary>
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

    /// <param name="velocity">Upward ones throw the surface up, all others push it down.</param>
    public void Splash(Vector3 pos, Vector2 velocity)
    {
        float speed = velocity.Length();
        if (speed > SlowSplashSpeed && splashAnimators.Length > 0)
        {
            var drops = splashAnimators[splashAnimatorsPointer];
            // The animator may sit on a part of it.
            var whole = drops.Transform.Root;
            whole.Position = pos;
            whole.LocalScale = new(1 + 2 * Utils.Normalize(speed, SlowSplashSpeed, FastSplashSpeed));
            drops.SetTrigger(splash);
            splashAnimatorsPointer = (splashAnimatorsPointer + 1) % splashAnimators.Length;
        }
        int at = (int)MathF.Floor((pos.X - Transform.Position.X + waterSize.X / 2) / widthSegSpacing);
        if (at < 1 || at >= WidthSegments) return;
        velocities[at] = velocities[at + 1] = (velocity.Y >= 0 ? speed : -speed) * splashMultiplier;
        Restart(ref calming, FadeOutFluidity());
    }

    /// <summary>Works out the long wave where it is now.</summary>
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

    /// <summary>The height of the long wave, 0 to twice its half length along it.</summary>
    public float GetTargetHeight(float x) => x <= idleWaveLength
        ? Tween.QuadInOut(x, 0, idleWaveHeight, idleWaveLength)
        : Tween.QuadInOut(x - idleWaveLength, idleWaveHeight, -idleWaveHeight, idleWaveLength);

    protected override void OnStarted()
    {
        started = Time.Now;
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
        drops.MoveTo(Object.Scene);
        return drops.RequireBelow<Animator>();
    }

    // The routine that would have calmed the ripples has ended.
    protected override void OnDisabled() => dynamicFluidityIterations = 0;

    protected override void OnPhysicsStep()
    {
        if (look is not { IsVisible: true }) return;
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
                velocities[k - 1] += leftDeltas[k] = spread * (ypositions[k] - ypositions[k - 1]);
                velocities[k + 1] += rightDeltas[k] = spread * (ypositions[k] - ypositions[k + 1]);
            }
    }

    protected override void OnUpdate()
    {
        if (look is not { IsVisible: true }) return;
        // All of it bobs slowly, a little below its place.
        float waveHeight = MathF.Sin((float)(Time.Now - started)) * idleWaveHeight * .5f - .25f;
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

    // Ripples run far at first, and ever less far.
    IEnumerator<Wait> FadeOutFluidity()
    {
        for (dynamicFluidityIterations = fluidityIterations; dynamicFluidityIterations > 0; dynamicFluidityIterations--)
            yield return Wait.Seconds(fluidFadeOutPause);
    }

    // Three rows of points: the surface, the lower edge of its band, and the ground.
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

        look = Object.GetOrAdd<MeshRenderer>();
        look.Mesh = waterMesh;
        look.SharedMaterial = waterEdgeMaterial ?? look.SharedMaterial;
        var mask = new SceneObject("WaterMaskGO", Transform) { Layer = Object.Layer }.Add<MeshRenderer>();
        mask.Mesh = waterMesh;
        mask.SharedMaterial = stencilMaskMaterial;
        mask.MaskMode = MaskMode.Hole;
    }
}
