namespace Mobbi.VyxWater;

/// <summary>
/// Spring-based 2D water simulation in a side view, with idle waves, a tide, and ripples from splashes. Paused while the water is not
/// visible.
/// </summary>
public class ProceduralWater : Component
{
    // Maximum time step of the water simulation per frame, in seconds.
    const float MaxTimeStep = .0167f;

    // Average height of the tide above the object's position, in units.
    const float AverageTideHeight = -.25f;

    // Amplitude of the tide, as a fraction of the height of the idle waves.
    const float TideFactor = .5f;

    // Tolerance for rounding the width of the water up to whole segments, as a fraction of a segment.
    const float RoundingTolerance = 1e-3f;

    // Interval at which the spreading of ripples is reduced after a splash, in seconds.
    const float fluidFadeOutPause = .5f;

    /// <summary>Width and height of the water, in units. The width is rounded up to a whole number of segments.</summary>
    public Vector2 waterSize = new(100, 10);

    /// <summary>Extra width on each side of the water, beyond the simulated area, in units.</summary>
    public float extraEdge = 25;

    /// <summary>Width of a surface segment, in units.</summary>
    public float widthSegSpacing = 1;

    /// <summary>Height of the strip at the top of the water that moves with the surface, in units.</summary>
    public float waterEdgeHeight = 1;

    /// <summary>Spring stiffness that pulls the surface back to the idle waves.</summary>
    public float waterStiffness = 1;

    /// <summary>Fraction of its velocity that the surface loses in each physics step.</summary>
    public float damping = .025f;

    /// <summary>Multiplier that converts the speed of a splash to the velocity of the surface.</summary>
    public float splashMultiplier = .5f;

    /// <summary>
    /// Strength of the ripples: the fraction of the height difference that each point passes on to its neighbours per iteration. See
    /// <see cref="fluidityIterations"/>.
    /// </summary>
    public float spread = .5f;

    /// <summary>
    /// Number of iterations per physics step that spread the ripples. Applies right after a splash, and then decreases to 0.
    /// </summary>
    public int fluidityIterations = 4;

    /// <summary>Height of the idle waves from trough to crest, in units.</summary>
    public float idleWaveHeight = .5f;

    /// <summary>Half the wavelength of the idle waves, in units.</summary>
    public float idleWaveLength = 10;

    /// <summary>Speed of the idle waves along the surface, in units per second.</summary>
    public float waveSpeed = 1;

    public ShaderMaterial? waterEdgeMaterial;

    /// <summary>Material of a stencil mask in the shape of the water, through which objects behind the water can be drawn.</summary>
    public ShaderMaterial? stencilMaskMaterial;

    /// <summary>Prefab of a splash. Requires an animator with the trigger "Splash", and must be invisible until then.</summary>
    public SceneObject? splashPrefab;

    public int splashPoolSize;

    readonly IdleWaves idleWaves;
    WaterMesh waterMesh = null!;
    MeshRenderer? renderer;
    WaterSurface surface = null!;
    SplashPool? splashes;
    double startTime;

    // Number of times that ripples spread to the neighbouring points in each physics step. Decreases to 0 after a splash.
    int dynamicFluidityIterations;
    Coroutine? fluidityFading;

    public ProceduralWater() => idleWaves = new(this);

    /// <summary>X coordinate of the left edge of the screen in world space, as it was when the water started.</summary>
    public float LeftBoundingPoint { get; set; }

    /// <summary>X coordinate of the right edge of the screen in world space, as it was when the water started.</summary>
    public float RightBoundingPoint { get; set; }

    /// <summary>Number of segments in the surface.</summary>
    public int WidthSegments { get; private set; }

    /// <summary>Wavelength of the idle waves, as a number of surface segments.</summary>
    public int WaveSegments => idleWaves.SegmentCount;

    /// <summary>Vertices of the water mesh. Those of the surface come first, from left to right.</summary>
    internal IReadOnlyList<Vector3> Vertices => waterMesh.Mesh.Vertices;

    bool IsVisible => renderer is { IsVisible: true };

    protected override void OnStarted()
    {
        startTime = Time.Now;
        InitWater();
        if (splashPrefab is { } template) splashes = new(template, splashPoolSize, Object.Scene);
        if (Camera.Main is { } camera) SetBoundingPoints(camera);
    }

    /// <summary>Creates the water mesh, unless it already exists.</summary>
    public void InitWater()
    {
        if (WidthSegments > 0) return;
        FitWidthToSegments();
        surface = new(WidthSegments);
        waterMesh = new(WidthSegments, widthSegSpacing, waterSize.Y, waterEdgeHeight, extraEdge);
        AddRenderers();
        idleWaves.Create();
        surface.SetShape(idleWaves);
    }

    // Divides the water into segments, and rounds its width up to whole segments.
    void FitWidthToSegments()
    {
        WidthSegments = Math.Max((int)MathF.Ceiling(waterSize.X / widthSegSpacing - RoundingTolerance), 1);
        waterSize.X = WidthSegments * widthSegSpacing;
    }

    void AddRenderers()
    {
        renderer = Object.GetOrAdd<MeshRenderer>();
        renderer.Mesh = waterMesh.Mesh;
        renderer.SharedMaterial = waterEdgeMaterial ?? renderer.SharedMaterial;
        var mask = new SceneObject(name: "WaterMaskGO", Transform) { Layer = Object.Layer }.Add<MeshRenderer>();
        mask.Mesh = waterMesh.Mesh;
        mask.SharedMaterial = stencilMaskMaterial;
        mask.MaskMode = MaskMode.Hole;
    }

    // Sets the bounding points to the edges of the area that a camera shows.
    void SetBoundingPoints(Camera camera)
    {
        float height = camera.OrthographicSize ?? (Transform.Position.Z - camera.Transform.Position.Z) / camera.ProjectionScale;
        float halfWidth = height * Screen.Width / Screen.Height;
        LeftBoundingPoint = camera.Transform.Position.X - halfWidth;
        RightBoundingPoint = camera.Transform.Position.X + halfWidth;
    }

    protected override void OnPhysicsStep()
    {
        if (!IsVisible) return;
        idleWaves.Move(Time.PhysicsStep * waveSpeed);
        surface.ApplySpringForces(idleWaves, waterStiffness, damping);
        for (int pass = 0; pass < dynamicFluidityIterations; pass++) surface.SpreadRipples(spread);
    }

    /// <summary>Recalculates the heights of the idle waves after they have moved.</summary>
    public void UpdateWaveHeights() => idleWaves.UpdateHeights();

    /// <summary>Returns the height of an idle wave at a distance from its start, in units.</summary>
    /// <param name="x">Distance from 0 to the full wavelength, which is twice <see cref="idleWaveLength"/>.</param>
    public float GetTargetHeight(float x) => x <= idleWaveLength
        ? Tween.QuadInOut(x, 0, idleWaveHeight, idleWaveLength)
        : Tween.QuadInOut(x - idleWaveLength, idleWaveHeight, -idleWaveHeight, idleWaveLength);

    protected override void OnUpdate()
    {
        if (!IsVisible) return;
        float tideHeight = GetTideHeight();
        float timeStep = MathF.Min(Time.Delta, MaxTimeStep);
        for (int i = 1; i < WidthSegments; i++)
        {
            surface.Move(i, timeStep, dynamicFluidityIterations);
            waterMesh.SetHeight(i, tideHeight + surface.GetHeight(i));
        }
        waterMesh.Mesh.ApplyChanges();
    }

    // Returns the height of the tide, which slowly raises and lowers the whole surface, in units.
    float GetTideHeight() => MathF.Sin((float)(Time.Now - startTime)) * idleWaveHeight * TideFactor + AverageTideHeight;

    /// <summary>Makes ripples on the water and, if the impact is fast enough, a splash.</summary>
    /// <param name="velocity">Velocity of the object that enters or leaves the water, in units per second. A negative Y pushes the surface
    /// down, otherwise up.</param>
    /// <param name="position">Position of the impact in world space.</param>
    public void Splash(Vector3 position, Vector2 velocity)
    {
        float speed = velocity.Length();
        splashes?.Emit(position, speed);
        PushSurface(position.X, velocity.Y >= 0 ? speed : -speed);
    }

    // Applies a vertical velocity to the water surface at an x coordinate, up or (if negative) down. This causes ripples in both
    // directions.
    void PushSurface(float worldX, float velocity)
    {
        float distanceFromLeft = worldX - Transform.Position.X + waterSize.X / 2;
        int index = (int)MathF.Floor(distanceFromLeft / widthSegSpacing);
        if (surface.TryPush(index, velocity * splashMultiplier)) Restart(ref fluidityFading, FadeOutFluidity());
    }

    // Coroutine that gradually reduces the spreading of ripples after a splash.
    IEnumerator<Wait> FadeOutFluidity()
    {
        dynamicFluidityIterations = fluidityIterations;
        while (dynamicFluidityIterations > 0)
        {
            yield return Wait.Seconds(fluidFadeOutPause);
            dynamicFluidityIterations--;
        }
    }

    // Ends the spreading of ripples, because the coroutine that would reduce it has stopped.
    protected override void OnDisabled() => dynamicFluidityIterations = 0;
}
