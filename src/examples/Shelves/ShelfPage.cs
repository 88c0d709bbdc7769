namespace Toybox.Examples.Shelves;

/// <summary>Gallery page of small models in rows, each scaled to fill its cell and labelled with its name.</summary>
sealed class ShelfPage(int columns, Func<Toy[]> createToys) : Scene
{
    const float Width = 25;
    const float Height = 14;
    const float Pitch = 24;
    const float RailHeight = .5f;
    const float RailThickness = .14f;

    // Visible gap between a rail and the models behind it.
    const float ToyGap = .12f;

    // Rotations at which models are easy to recognise, in degrees.
    const float VehicleYaw = 118;
    const float ToyYaw = -20;

    const float MaxScale = 8;

    static readonly float pitchSine = MathF.Sin(float.DegreesToRadians(Pitch));
    static readonly float pitchCosine = MathF.Cos(float.DegreesToRadians(Pitch));
    static readonly float railDepth = RailHeight / pitchSine;
    static readonly Appearance[] riders = [Characters.Leo, Characters.Mei, Characters.Builder, Characters.Doctor, Characters.Farmer];

    /// <summary>Whether to show the models in their active state: opened or switched on.</summary>
    public bool AreToysActive { get; init; }

    public bool IsDark { get; init; }

    /// <summary>Registers a gallery page for a collection of models.</summary>
    public static void Register(string theme, int columns, Func<Toy[]> createToys) =>
        Scenes.Register("Examples/Shelves/" + theme, () => new ShelfPage(columns, createToys));

    /// <summary>Registers a gallery page that shows its models opened or switched on.</summary>
    public static void RegisterActive(string theme, int columns, Func<Toy[]> createToys) =>
        Scenes.Register("Examples/Shelves/" + theme, () => new ShelfPage(columns, createToys) { AreToysActive = true });

    /// <summary>Registers a gallery page with dim evening light, for models that glow.</summary>
    public static void RegisterDark(string theme, int columns, Func<Toy[]> createToys) =>
        Scenes.Register("Examples/Shelves/" + theme, () => new ShelfPage(columns, createToys) { IsDark = true });

    protected override void Build()
    {
        var toys = createToys();
        int rows = (toys.Length + columns - 1) / columns;
        var cellSize = new Vector2(Width / columns, Height / rows);
        float rowSpacing = cellSize.Y / pitchSine;
        var zone = this.AddFlatCamera(default, Pitch, Height / 2 + .15f, new(.6f * Width, 5, .6f * rowSpacing * rows));
        if (IsDark) zone.Lighting = LightingPresets.Evening with { FogRange = zone.Lighting.FogRange };
        AddFloor();
        foreach (var (row, rowToys) in toys.Chunk(columns).Index())
        {
            float front = GetRowFrontZ(row);
            AddRail(front);
            for (int column = 0; column < rowToys.Length; column++) AddCell(rowToys[column], column, front, cellSize);
        }

        float GetRowFrontZ(int row) => ((rows - 1) / 2f - row) * rowSpacing - rowSpacing / 2;
    }

    /// <summary>Adds a model with its name label to a row.</summary>
    /// <param name="front">Z coordinate of the front edge of the row.</param>
    void AddCell(Toy toy, int column, float front, Vector2 size)
    {
        var position = new Vector3((column - (columns - 1) / 2f) * size.X, 0, front + railDepth + ToyGap / pitchSine);
        Show(toy, position, new(size.X * .88f, size.Y - RailHeight - .3f));
        this.AddCaption(toy.Name, position with { Z = front + railDepth * .62f, Y = RailThickness }, size: .017f);
    }

    void AddFloor() => this.AddBackdropPart("Floor", Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .72f).WithGloss(.1f);
        using (mesh.PushTransform(0, -.5f, 0)) mesh.AddBox(new(90, 1, 200), edgeRadius: .1f, steps: 1);
    }), default);

    /// <summary>Adds the rail that holds the name labels of a row.</summary>
    void AddRail(float front) => this.AddBackdropPart("Rail", Model.Create(mesh =>
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .12f).WithGloss(.4f);
        using (mesh.PushTransform(0, 0, railDepth / 2)) mesh.AddStandingBox(new(Width + 1.4f, RailThickness, railDepth), edgeRadius: .06f);
    }), new(0, 0, front));

    void Show(Toy toy, Vector3 position, Vector2 maxSize)
    {
        float yaw = IsVehicle(toy) ? VehicleYaw : ToyYaw;
        var bounds = toy.GetBoundsWithFigures().Transformed(Matrix4x4.CreateFromQuaternion(Angle.Euler(0, yaw, 0)));
        var size = bounds.Max - bounds.Min;
        float visibleHeight = size.Y * pitchCosine + size.Z * pitchSine;
        float scale = MathF.Min(MathF.Min(maxSize.X / size.X, maxSize.Y / visibleHeight), MaxScale);
        // Models that hang down from their origin are lifted.
        float lift = bounds.Min.Y < -.3f ? -bounds.Min.Y : 0;
        var sceneObject = Add(toy, position + new Vector3(-bounds.Centre.X, lift, -bounds.Min.Z) * scale, yaw, scale);
        if (AreToysActive) Activate(sceneObject);
        AddFigures(toy, sceneObject);
    }

    // Returns whether a model has wheels or faces along the z axis, like a boat. All other models face the camera.
    static bool IsVehicle(Toy toy) =>
        toy.RiggedModel?.HasWheels == true || toy.Sockets.Any(static socket => socket is { Kind: SocketKind.Seat, Angles.Y: 0 });

    /// <summary>Switches a model on or opens it, if it is animated.</summary>
    static void Activate(SceneObject sceneObject)
    {
        if (sceneObject.Get<Animator>() is { } animator)
            animator.SetBool(animator.HasParameter("IsWorking") ? "IsWorking" : "IsOpen", true);
    }

    /// <summary>Places a figure on every seat, bed and standing position of a model.</summary>
    void AddFigures(Toy toy, SceneObject sceneObject)
    {
        bool isForBabies = toy.Name is "Cot" or "Cradle";
        int riderIndex = toy.Name.Length;
        foreach (var socket in sceneObject.GetAllInChildren<SocketMarker>())
        {
            bool isBed = socket.Name is "Sleeper" or "Upper sleeper";
            if (!isBed && !socket.Kind.CarriesFigure()) continue;
            var appearance = isForBabies ? Characters.Tom : riders[riderIndex % riders.Length];
            riderIndex++;
            if (isBed) AddSleeper(appearance, socket);
            else AddRider(appearance, socket);
        }
    }

    void AddSleeper(Appearance appearance, SocketMarker bed)
    {
        var animator = Add(Toy.Person(appearance with { Hat = null }), parent: bed.Transform).Require<Animator>();
        animator.Controller = FigureControllers.InBed;
        animator.SetBool("IsSleeping", true);
    }

    void AddRider(Appearance appearance, SocketMarker socket) =>
        Add(Toy.Person(appearance), parent: socket.Transform).Require<Animator>().SetBool("IsSitting", socket.Kind == SocketKind.Seat);
}
