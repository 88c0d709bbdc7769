namespace Mobbi.VyxWater;

/// <summary>
/// Simulated water in a side view. The surface is a row of springs: a long wave travels along it, the whole surface rises and falls, and
/// splashes cause ripples to both sides. The simulation pauses while the water is not visible.
/// </summary>
public class ProceduralWater : Component
{
    // Minimum speed at which an object that hits the water causes drops, in units per second.
    const float MinDropSpeed = 5;

    // Speed at or above which an object that hits the water causes the largest drops, in units per second.
    const float MaxDropSpeed = 40;

    // Maximum time step of the water simulation per frame, in seconds.
    const float MaxTimeStep = .0167f;

    // Interval at which the spreading of ripples is reduced after a splash, in seconds.
    const float fluidFadeOutPause = .5f;

    static readonly int splashTriggerId = Animator.Hash("Splash");

    /// <summary>Width and height of the water, in units. The width is rounded up to whole segments.</summary>
    public Vector2 waterSize = new(100, 10);

    /// <summary>Additional width of the water on each side, in units.</summary>
    public float extraEdge = 25;

    /// <summary>Distance between two neighbouring points of the water surface, in units.</summary>
    public float widthSegSpacing = 1;

    /// <summary>Height of the upper part of the water mesh, which moves together with the surface, in units.</summary>
    public float waterEdgeHeight = 1;

    /// <summary>Spring stiffness with which the water surface returns to the long wave.</summary>
    public float waterStiffness = 1;

    /// <summary>Damping: the fraction of its velocity that the water surface loses in each physics step.</summary>
    public float damping = .025f;

    /// <summary>Factor that converts the speed of a splash to the velocity of the water surface.</summary>
    public float splashMultiplier = .5f;

    /// <summary>Fraction of the height difference that each point of the water surface passes on to its neighbours per pass.</summary>
    public float spread = .5f;

    /// <summary>Number of iterations per physics step that spread the ripples, immediately after a splash.</summary>
    public int fluidityIterations = 4;

    /// <summary>Height of the long wave on the water surface, from trough to crest, in units.</summary>
    public float idleWaveHeight = .5f;

    /// <summary>Half the wavelength of the long wave on the water surface, in units.</summary>
    public float idleWaveLength = 10;

    /// <summary>Speed at which the long wave travels along the water surface, in units per second.</summary>
    public float waveSpeed = 1;

    public ShaderMaterial? waterEdgeMaterial;

    /// <summary>
    /// Material of the stencil mask, which has the shape of the water. Objects behind the water can be drawn through the mask.
    /// </summary>
    public ShaderMaterial? stencilMaskMaterial;

    /// <summary>Prefab of a splash. Requires an animator with the trigger "Splash", which shows nothing until it is triggered.</summary>
    public SceneObject? splashPrefab;

    public int splashPoolSize;

    Coroutine? rippleFading;
    MeshRenderer? renderer;
    DynamicMesh waterMesh = new();
    float[] velocities = [];
    float[] heights = [];
    float[] leftDeltas = [];
    float[] rightDeltas = [];
    float[] waveHeights = [];
    Animator[] splashAnimators = [];
    double startTime;
    float wavePos;
    int dynamicFluidityIterations = 1;
    int nextSplash;

    /// <summary>X coordinate of the left edge of the screen at the time when the water was started.</summary>
    public float LeftBoundingPoint { get; set; }

    /// <summary>X coordinate of the right edge of the screen at the time when the water was started.</summary>
    public float RightBoundingPoint { get; set; }

    /// <summary>Number of segments of the water surface.</summary>
    public int WidthSegments { get; private set; }

    /// <summary>Number of surface segments that one period of the long wave covers.</summary>
    public int WaveSegments => waveHeights.Length;

    /// <summary>Vertices of the water mesh, beginning with the surface from left to right.</summary>
    internal IReadOnlyList<Vector3> Surface => waterMesh.Vertices;

    // Wavelength of the long wave, in units.
    float WavePeriod => 2 * idleWaveLength;

    /// <summary>Creates the water mesh. Has no effect if it already exists.</summary>
    public void InitWater()
    {
        if (WidthSegments > 0) return;
        CreateColumns();
        CreateIdleWaves();
    }

    /// <summary>Causes ripples on the water and, if the velocity is high enough, emits drops.</summary>
    /// <param name="velocity">Velocity of the object that enters or leaves the water, in units per second. If Y is negative, the surface is
    /// pushed down, otherwise up.</param>
    /// <param name="position">Position in world space.</param>
    public void Splash(Vector3 position, Vector2 velocity)
    {
        float speed = velocity.Length();
        if (speed > MinDropSpeed && splashAnimators.Length > 0) EmitDrops(position, speed);
        float distanceFromLeft = position.X - Transform.Position.X + waterSize.X / 2;
        int index = (int)MathF.Floor(distanceFromLeft / widthSegSpacing);
        if (index < 1 || index >= WidthSegments) return;
        float surfaceVelocity = (velocity.Y >= 0 ? speed : -speed) * splashMultiplier;
        velocities[index] = surfaceVelocity;
        velocities[index + 1] = surfaceVelocity;
        Restart(ref rippleFading, FadeOutFluidity());
    }

    void CreateColumns()
    {
        WidthSegments = Math.Max((int)MathF.Ceiling(waterSize.X / widthSegSpacing - 1e-3f), 1);
        waterSize.X = WidthSegments * widthSegSpacing;
        BuildMesh();
        int pointCount = WidthSegments + 1;
        velocities = new float[pointCount];
        heights = new float[pointCount];
        leftDeltas = new float[pointCount];
        rightDeltas = new float[pointCount];
        dynamicFluidityIterations = 0;
    }

    // Adapts the wavelength to whole segments, and gives the surface the shape of the long wave.
    void CreateIdleWaves()
    {
        int waveSegments = Math.Max((WavePeriod / widthSegSpacing).Rounded(), 1);
        idleWaveLength = widthSegSpacing * waveSegments / 2;
        waveHeights = new float[waveSegments];
        UpdateWaveHeights();
        for (int column = 1; column < WidthSegments; column++) heights[column] = waveHeights[column % waveSegments];
    }

    void EmitDrops(Vector3 position, float speed)
    {
        var drops = splashAnimators[nextSplash];
        // The animator may be on a child of the prefab.
        var root = drops.Transform.Root;
        root.Position = position;
        root.LocalScale = new(1 + 2 * Utils.Normalize(speed, MinDropSpeed, MaxDropSpeed));
        drops.SetTrigger(splashTriggerId);
        nextSplash = (nextSplash + 1) % splashAnimators.Length;
    }

    /// <summary>Updates the heights of the long wave on the water surface after the wave has moved.</summary>
    public void UpdateWaveHeights()
    {
        float x = wavePos;
        for (int column = 0; column < waveHeights.Length; column++)
        {
            waveHeights[column] = GetTargetHeight(x);
            x += widthSegSpacing;
            if (x > WavePeriod) x -= WavePeriod;
        }
    }

    /// <summary>Returns the height of the long wave at a position.</summary>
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
        float halfWidth = height * Screen.Width / Screen.Height;
        LeftBoundingPoint = camera.Transform.Position.X - halfWidth;
        RightBoundingPoint = camera.Transform.Position.X + halfWidth;
    }

    Animator AddSplash(SceneObject template)
    {
        var drops = template.Copy(isActive: true);
        drops.MoveToScene(Object.Scene);
        return drops.RequireInChildren<Animator>();
    }

    // Ends the spreading of ripples, because the coroutine that would reduce it has stopped.
    protected override void OnDisabled() => dynamicFluidityIterations = 0;

    protected override void OnPhysicsStep()
    {
        if (renderer is not { IsVisible: true }) return;
        wavePos = (wavePos + Time.PhysicsStep * waveSpeed).Wrapped(WavePeriod);
        UpdateWaveHeights();
        ApplySpringForces();
        for (int pass = 0; pass < dynamicFluidityIterations; pass++) SpreadRipples();
    }

    protected override void OnUpdate()
    {
        if (renderer is not { IsVisible: true }) return;
        float tideHeight = GetTideHeight();
        float timeStep = MathF.Min(Time.Delta, MaxTimeStep);
        for (int column = 1; column < WidthSegments; column++)
        {
            MoveColumn(column, timeStep);
            SetSurfaceHeight(column, tideHeight + heights[column]);
        }
        waterMesh.ApplyChanges();
    }

    // Moves a point of the water surface, and its neighbours according to the ripples that spread from it.
    void MoveColumn(int column, float timeStep)
    {
        heights[column] += timeStep * velocities[column];
        heights[column - 1] += timeStep * leftDeltas[column] * dynamicFluidityIterations;
        heights[column + 1] += timeStep * rightDeltas[column] * dynamicFluidityIterations;
    }

    // Moves the vertices at the upper and the lower edge of the part of the mesh that moves with the surface.
    void SetSurfaceHeight(int column, float height)
    {
        float halfEdgeHeight = waterEdgeHeight / 2;
        int lowerVertex = WidthSegments + 1 + column;
        var vertices = waterMesh.Vertices;
        vertices[column] = vertices[column].With(y: height + halfEdgeHeight);
        vertices[lowerVertex] = vertices[lowerVertex].With(y: height - halfEdgeHeight);
    }

    // Accelerates each point of the water surface towards the long wave.
    void ApplySpringForces()
    {
        for (int column = 0; column < velocities.Length; column++)
        {
            float offsetFromWave = heights[column] - waveHeights[column % waveHeights.Length];
            float acceleration = -waterStiffness * offsetFromWave - velocities[column] * damping;
            velocities[column] += acceleration;
        }
    }

    // Spreads ripples: each point of the water surface passes on a part of the height difference to its neighbours.
    void SpreadRipples()
    {
        for (int column = 1; column < WidthSegments; column++)
        {
            leftDeltas[column] = spread * (heights[column] - heights[column - 1]);
            velocities[column - 1] += leftDeltas[column];
            rightDeltas[column] = spread * (heights[column] - heights[column + 1]);
            velocities[column + 1] += rightDeltas[column];
        }
    }

    // The whole surface slowly rises and falls, slightly below the height of the object.
    float GetTideHeight() => MathF.Sin((float)(Time.Now - startTime)) * idleWaveHeight * .5f - .25f;

    // Coroutine that gradually reduces the spreading of ripples after a splash.
    IEnumerator<Wait> FadeOutFluidity()
    {
        for (dynamicFluidityIterations = fluidityIterations; dynamicFluidityIterations > 0; dynamicFluidityIterations--)
            yield return Wait.Seconds(fluidFadeOutPause);
    }

    void BuildMesh()
    {
        waterMesh = new();
        AddVertices();
        AddTriangles();
        waterMesh.ApplyChanges();

        renderer = Object.GetOrAdd<MeshRenderer>();
        renderer.Mesh = waterMesh;
        renderer.SharedMaterial = waterEdgeMaterial ?? renderer.SharedMaterial;
        var mask = new SceneObject(name: "WaterMaskGO", Transform) { Layer = Object.Layer }.Add<MeshRenderer>();
        mask.Mesh = waterMesh;
        mask.SharedMaterial = stencilMaskMaterial;
        mask.MaskMode = MaskMode.Hole;
    }

    // Adds the three rows of vertices of the water mesh: the surface, the lower edge of the part that moves with it, and the bottom.
    void AddVertices()
    {
        float halfEdgeHeight = waterEdgeHeight / 2;
        float aspect = waterSize.X / waterSize.Y;
        ReadOnlySpan<(float Height, float TextureY)> rows =
        [
            (halfEdgeHeight, 1),
            (-halfEdgeHeight, 1 - waterEdgeHeight / waterSize.Y),
            (halfEdgeHeight - waterSize.Y, 0),
        ];
        foreach (var (height, textureY) in rows)
        {
            for (int column = 0; column <= WidthSegments; column++)
            {
                float x = column * widthSegSpacing - waterSize.X / 2 + GetExtraWidth(column);
                waterMesh.Vertices.Add(new(x, height, 0));
                waterMesh.TextureCoordinates.Add(new(aspect * column / WidthSegments, textureY));
            }
        }
    }

    // Returns the horizontal offset that makes the water wider at its left and right end. 0 for all other vertices.
    float GetExtraWidth(int column)
    {
        if (column == 0) return -extraEdge;
        return column == WidthSegments ? extraEdge : 0;
    }

    // Adds four triangles to the water mesh for each segment: two between the first and the second row of vertices, and two between the
    // second and the third.
    void AddTriangles()
    {
        int rowLength = WidthSegments + 1;
        for (int column = 0; column < WidthSegments; column++)
        {
            int upper = column;
            int middle = upper + rowLength;
            int lower = middle + rowLength;
            waterMesh.Triangles.AddRange([upper, upper + 1, middle, upper + 1, middle + 1, middle]);
            waterMesh.Triangles.AddRange([middle, middle + 1, lower, middle + 1, lower + 1, lower]);
        }
    }
}
