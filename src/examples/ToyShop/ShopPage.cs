namespace Toybox.Examples.ToyShop;

/// <summary>Gallery page of models on shelves, each labelled with its name and with a figure on every seat.</summary>
/// <param name="yaw">Yaw of all models, in degrees.</param>
sealed class ShopPage(float yaw, int columns, Func<Toy[]> createToys) : Scene
{
    const float Width = 25;
    const float Height = 14;
    const float BoardThickness = .35f;
    const float CaptionHeight = .75f;
    const float MaxScale = 1.6f;

    static readonly Appearance[] riders = [.. Characters.All.Take(9)];

    protected override void Build()
    {
        AddCamera();
        AddWall();

        var toys = createToys();
        int rows = (toys.Length + columns - 1) / columns;
        var cellSize = new Vector2(Width / columns, Height / rows);
        foreach (var (i, toy) in toys.Index())
        {
            float x = (i % columns - (columns - 1) / 2f) * cellSize.X;
            float y = Height - (i / columns + 1) * cellSize.Y;
            Show(toy, new(x, y, 0), new(cellSize.X * .92f, cellSize.Y - BoardThickness - CaptionHeight));
        }
        for (int row = 0; row < rows; row++) AddShelf(row * cellSize.Y);
    }

    void AddCamera()
    {
        var camera = Add<Camera>(new(0, Height / 2 + 4.2f, -75), name: "Camera");
        camera.IsMain = true;
        camera.Transform.LocalEulerAngles = new(3.4f, 0, 0);
        camera.FieldOfView = 12.2f;
        camera.FocusRange = new(1, 300);
        Add<LightingZone>().ShadowBounds = new(new(-15, -1, -5), new(15, 16, 5));
    }

    void AddWall() => this.AddBackdropPart("Wall", Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .35f).WithGloss(.1f);
        mesh.AddBox(new(60, 40, .5f), edgeRadius: .1f, steps: 1);
    }), new(0, Height / 2, 4));

    void AddShelf(float y)
    {
        var board = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .25f).WithGloss(.4f);
            using (mesh.PushTransform(0, -BoardThickness / 2, .5f)) mesh.AddBox(new(Width + 2, BoardThickness, 6), edgeRadius: .1f);
        });
        Add(new Toy { Name = "Shelf", Role = RenderRole.Backdrop, Model = board }, new(0, y, 0));
    }

    void Show(Toy toy, Vector3 position, Vector2 maxSize)
    {
        var bounds = toy.GetBoundsWithFigures().Transformed(Matrix4x4.CreateFromQuaternion(Angle.Euler(0, yaw, 0)));
        var size = bounds.Max - bounds.Min;
        float scale = MathF.Min(MathF.Min(maxSize.X / size.X, maxSize.Y / size.Y), MaxScale);
        // Models that hang or float are lifted onto the shelf. The roots of other models may sink into it.
        bool hangsBelowShelf = bounds.Min.Y < -1.2f;
        float lift = hangsBelowShelf ? -bounds.Min.Y : 0;
        float frontOffset = -MathF.Max(bounds.Min.Z, -2 / scale);
        var offset = new Vector3(-bounds.Centre.X, lift, frontOffset) * scale;
        var sceneObject = Add(toy, position + offset, yaw, scale);
        if (sceneObject.Get<Animator>() is { } animator && toy.Controller?.Bools.Contains("IsWorking") == true)
            animator.SetBool("IsWorking", true);
        AddRiders(toy, sceneObject);
        this.AddCaption(toy.Name, position + new Vector3(0, -.16f, -2.6f), size: .022f);
    }

    // Adds a figure to each seat and platform of a model. The first figure differs from model to model.
    void AddRiders(Toy toy, SceneObject sceneObject)
    {
        var sockets = sceneObject.GetAllInChildren<SocketMarker>().Where(static socket => socket.Kind.CarriesFigure());
        foreach (var (i, socket) in sockets.Index())
        {
            var appearance = riders[(toy.Name.Length + i) % riders.Length];
            var figure = Add(Toy.Person(appearance), parent: socket.Transform);
            figure.Require<Animator>().SetBool("IsSitting", socket.Kind == SocketKind.Seat);
        }
    }
}
