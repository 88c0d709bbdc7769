namespace Mobbi.TrainSetGo;

/// <summary>Models for the station with the café: the café, its till, and the toilet cabin.</summary>
static class StationStopShapes
{
    /// <summary>Height of the café's counter.</summary>
    public const float CounterHeight = 1.3f;

    /// <summary>Height of the shelf at the back of the café.</summary>
    public const float ShelfHeight = 2.1f;

    /// <summary>Height of the café's roof.</summary>
    public const float RoofHeight = 4.7f;

    /// <summary>Distance from the counter of the café to its back wall.</summary>
    public const float Depth = 3.4f;

    /// <summary>Distance from the middle of the cabin's doorway to each hinge.</summary>
    public const float DoorwayHalfWidth = 1.3f;

    /// <summary>Distance from the toilet to the doors of the cabin.</summary>
    public const float DoorDistance = 1.3f;

    const float CafeHalfWidth = 2.2f;
    const float CabinHalfWidth = 1.6f;
    const float Back = 1.2f;
    const float Height = 3.3f;

    /// <summary>
    /// Model of a café, with its origin in the middle of the counter. It is open above the counter, so that the player can touch the server
    /// and the food.
    /// </summary>
    public static readonly Toy Cafe = new()
    {
        Name = "Café", Role = RenderRole.Wall, Model = Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Lagoon.Mix(Palette.Milk, .12f)).AddStandingBox(0, 0, .15f,
                new(2 * CafeHalfWidth, CounterHeight - .15f, .4f), .12f);
            mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .55f).WithGloss(.3f)).AddStandingBox(0, 0, Depth,
                new(2 * CafeHalfWidth, RoofHeight - .2f, .3f), .1f);
            mesh.SetPaint(Palette.Milk).AddStandingBox(0, CounterHeight - .18f, .1f, new(2 * CafeHalfWidth + .3f, .18f, 1.1f), .09f);
            mesh.AddStandingBox(0, ShelfHeight - .16f, Depth - .45f, new(2 * CafeHalfWidth - .3f, .16f, .8f), .06f);
            mesh.ForBothSides(CafeHalfWidth - .15f, x => mesh.AddStandingBox(x, 0, .2f, new(.3f, RoofHeight - .2f, .3f), .1f));
            mesh.AddStandingBox(0, RoofHeight - .35f, Depth / 2, new(2 * CafeHalfWidth + .3f, .35f, Depth + .7f), .15f);
            using (mesh.PushTransform(0, RoofHeight - .15f, -.2f)) mesh.AddAwning(2 * CafeHalfWidth + .3f, 1.4f, 7, Palette.Poppy);
        }),
        CollisionShapes =
        [
            CollisionShape.Box(new(2 * CafeHalfWidth, CounterHeight - .1f, .9f), new(0, CounterHeight / 2, .2f)),
            CollisionShape.Box(new(2 * CafeHalfWidth, RoofHeight, .3f), new(0, RoofHeight / 2, Depth)),
            CollisionShape.Box(new(2 * CafeHalfWidth + .6f, 1, Depth + 1.6f), new(0, RoofHeight - .4f, Depth / 2 - .6f)),
        ],
    };

    public static readonly Toy Till = new()
    {
        Name = "Till", Model = Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Poppy).AddStandingBox(0, 0, 0, new(1.25f, .4f, .85f), .1f);
            mesh.AddStandingBox(0, .3f, .22f, new(1.1f, .65f, .4f), .12f);
            mesh.SetPaint(Palette.Milk).AddBox(0, .19f, -.42f, new(1, .2f, .08f), .04f);
            using (mesh.PushTransform(new Vector3(0, .52f, -.1f), pitch: -42))
            {
                mesh.AddBox(new(1.05f, .12f, .62f), .05f);
                Colour[] keys = [Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Carrot];
                for (int i = 0; i < 6; i++)
                    mesh.SetPaint(keys[i % 4]).AddSphere(new((i % 3 - 1) * .31f, .07f, i / 3 * .28f - .14f),
                        new Vector3(.12f, .08f, .11f), detail: 3);
            }
            mesh.SetPaint(Palette.Night).AddStandingBox(0, .9f, .22f, new(.8f, .42f, .2f), .07f);
        }),
    };

    /// <summary>Model of a low toilet cabin without a roof, with the cistern on a pole. Its origin is that of the toilet inside.</summary>
    public static readonly Toy Cabin = new()
    {
        Name = "Cabin", Role = RenderRole.Wall, CollisionShapes = [], Model = Model.Create(mesh =>
        {
            const int Boards = 7;
            const float Each = 2 * CabinHalfWidth / Boards;
            for (int i = 0; i < Boards; i++)
            {
                float arch = .45f * MathF.Sin((i + .5f) * MathF.PI / Boards);
                mesh.SetPaint(i % 2 == 0 ? Palette.Ocean.Mix(Palette.Sky, .4f) : Palette.Sky)
                    .AddStandingBox((i - Boards / 2) * Each, 0, Back, new(Each, Height - .35f + arch, .22f), .1f);
            }
            for (int i = 0; i < 5; i++)
                mesh.SetPaint(i % 2 == 0 ? Palette.Ocean.Mix(Palette.Sky, .4f) : Palette.Sky).ForBothSides(CabinHalfWidth,
                    x => mesh.AddStandingBox(x, 0, Back - .25f - i * .5f, new(.22f, Height - .5f - .12f * i, .5f), .1f));
            mesh.SetPaint(Palette.Milk).ForBothSides(CabinHalfWidth,
                x => mesh.AddStandingBox(x, 0, -DoorDistance, new(.3f, 2.5f, .3f), .12f));
            mesh.SetPaint(Palette.Honey).ForBothSides(CabinHalfWidth, x => mesh.AddSphere(new(x, 2.62f, -DoorDistance), .22f, detail: 4));
            mesh.SetPaint(Palette.Milk).AddTube(.14f, 8, new(-CabinHalfWidth, 0, Back), new(-CabinHalfWidth, 3.7f, Back));
            mesh.SetPaint(Palette.Sky).AddBox(-CabinHalfWidth, 3.6f, Back - .1f, new(1.2f, .75f, .7f), .16f, steps: 3);
            mesh.SetPaint(Palette.Honey).AddBox(-CabinHalfWidth, 4.02f, Back - .1f, new(1.35f, .16f, .8f), .07f);
        }),
    };

    /// <summary>
    /// Model of the left leaf of the cabin's door, with its origin at the hinge. The right leaf is the same model, rotated by 180 degrees.
    /// </summary>
    public static readonly Toy DoorLeaf = new()
    {
        Name = "Leaf", CollisionShapes = [], Model = Model.Create(mesh =>
        {
            const float Width = DoorwayHalfWidth - .03f;
            mesh.SetPaint(Palette.Poppy)
                .AddExtruded(mesh.RoundedOutline(.16f, new(0, .4f), new(Width, .4f), new(Width, 1.8f), new(0, 2.05f)), .16f, .06f);
            mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateHeart(mesh, .3f).At(Width / 2, 1.2f), .24f, .05f);
        }),
    };

    /// <summary>Model of the chain of the cistern, with a handle.</summary>
    public static readonly Toy Chain = new()
    {
        Name = "Chain", CollisionShapes = [CollisionShape.Box(new(1.3f, 2, .8f), new(0, -.8f, 0))], Model = Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Milk);
            for (int i = 0; i < 4; i++) mesh.AddSphere(new(0, -.19f * i, 0), .1f, detail: 3);
            mesh.SetPaint(Palette.Honey).AddRevolved(16,
                mesh.CreateSmoothProfile(new(0, -1.5f), new(.28f, -1.4f), new(.33f, -1.15f), new(.16f, -.82f), new(0, -.6f)));
        }),
    };
}
