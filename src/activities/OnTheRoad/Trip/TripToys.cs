using Toybox.Toys.Vehicles;

namespace Mobbi.OnTheRoad;

/// <summary>Models of the stops and of the obstacles on the road.</summary>
static class TripToys
{
    // Dimensions of the toilet cabin, in toy units.
    const float Width = 2.9f;
    const float Depth = 2.6f;
    const float Height = 4.2f;

    static readonly Colour wood = new(0x4FB7C9);
    static readonly Colour plank = new(0x3A9FB4);

    /// <summary>Makes an object respond to taps, but not to drags and long presses.</summary>
    public static MobbiTouchInput AddTapInput(this SceneObject sceneObject) =>
        sceneObject.Add<MobbiTouchInput>(static touch =>
        {
            touch.isLongPressable = false;
            touch.isDraggable = false;
        });

    /// <summary>Model of a toilet cabin without its door, which is attached at <see cref="HingePosition"/>.</summary>
    public static Toy Loo { get; } = new()
    {
        Name = "Loo",
        CollisionShapes = [CollisionShape.Box(new(Width, Height, .4f), new(0, Height / 2, Depth / 2))],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = wood;
            using (mesh.PushTransform(0, 0, Depth / 2)) mesh.AddStandingBox(new(Width, Height, .2f), .08f);
            foreach (float x in (float[])[-Width / 2, Width / 2])
                using (mesh.PushTransform(x, 0, 0)) mesh.AddStandingBox(new(.2f, Height, Depth), .08f);
            mesh.Paint = plank;
            for (int i = -2; i <= 2; i++)
            {
                using (mesh.PushTransform(i * .52f, .1f, Depth / 2 - .1f)) mesh.AddBox(new(.05f, 2 * Height - .3f, .04f), .01f, steps: 1);
            }
            mesh.Paint = Palette.Poppy;
            using (mesh.PushTransform(new Vector3(0, Height + .35f, -.1f), pitch: -9))
                mesh.AddStandingBox(new(Width + .7f, .3f, Depth + .9f), .14f);
            mesh.Paint = Palette.Straw;
            using (mesh.PushTransform(0, 0, 0)) mesh.AddStandingBox(new(Width + .2f, .16f, Depth + .2f), .06f);
            // Toilet paper.
            mesh.Paint = Palette.Milk;
            using (mesh.PushTransform(Width / 2 - .3f, 1.9f, .2f)) mesh.AddTube(.26f, 12, new(0, 0, -.25f), new(0, 0, .25f));
        }),
    };

    /// <summary>Position of the door's hinge in the cabin.</summary>
    public static Vector3 HingePosition => new(-Width / 2 + .1f, 0, -Depth / 2);

    /// <summary>Model of the door of the toilet cabin, with a heart-shaped hole. It extends from its hinge to the right.</summary>
    public static Toy LooDoor { get; } = new()
    {
        Name = "Door of the loo",
        Model = Model.Create(static mesh =>
        {
            float width = Width - .2f;
            var heart = mesh.RoundedOutline(.1f, new(width / 2, 2.75f), new(width / 2 + .5f, 3.3f), new(width / 2 + .28f, 3.62f),
                new(width / 2, 3.42f), new(width / 2 - .28f, 3.62f), new(width / 2 - .5f, 3.3f));
            mesh.Paint = Palette.Honey;
            mesh.AddExtruded(mesh.RoundedOutline(.08f, new(0, .15f), new(width, .15f), new(width, Height - .15f), new(0, Height - .15f)),
                .18f, .07f, heart);
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(width - .3f, 2.1f, -.18f), .16f, detail: 5);
        }),
    };

    /// <summary>Returns a counter with a striped awning.</summary>
    public static Toy CreateStand(Colour stripe) => new()
    {
        Name = "Snack bar",
        CollisionShapes = [CollisionShape.Box(new(5, 2, 1.2f), new(0, 1, 0)), CollisionShape.Box(new(5.4f, .8f, 1.6f), new(0, 4.65f, .2f))],
        Model = Model.Create(mesh =>
        {
            mesh.Paint = Palette.Milk;
            mesh.AddStandingBox(new(4.8f, 1.7f, 1), .12f);
            mesh.Paint = stripe;
            for (int i = -2; i <= 2; i++)
            {
                using (mesh.PushTransform(i * .95f, .15f, -.5f)) mesh.AddStandingBox(new(.48f, 1.4f, .08f), .03f, steps: 1);
            }
            mesh.Paint = Palette.Straw;
            using (mesh.PushTransform(0, 1.68f, -.1f)) mesh.AddStandingBox(new(5.2f, .22f, 1.5f), .1f);
            mesh.Paint = Palette.Milk;
            foreach (float x in (float[])[-2.3f, 2.3f]) mesh.AddTube(.11f, 8, new(x, 0, .3f), new(x, 4.45f, .3f));
            using (mesh.PushTransform(new Vector3(0, 4.4f, .9f), pitch: -16))
                for (int i = 0; i < 9; i++)
                {
                    mesh.Paint = i % 2 == 0 ? stripe : Palette.Milk;
                    using (mesh.PushTransform((i - 4) * .62f, 0, -.6f)) mesh.AddStandingBox(new(.62f, .18f, 2.6f), .08f, steps: 1);
                    using (mesh.PushTransform(new Vector3((i - 4) * .62f, .02f, -1.86f), pitch: 90))
                        mesh.AddExtruded(Outline.Circle(default, .31f, 14), .12f, .04f);
                }
        }),
    };

    /// <summary>Model of a banana skin, which lies on the road.</summary>
    public static Toy BananaSkin { get; } = new()
    {
        Name = "Banana skin",
        Controller = RoadMoves.BananaSkin,
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Honey.WithGloss(.5f);
            foreach (var direction in Angle.Directions(4, from: 20))
                mesh.AddTube(8, static progress => .3f * (1 - progress * .75f), new(0, .5f, 0),
                    new(direction.X * .45f, .5f, direction.Y * .45f), new(direction.X * .95f, .14f, direction.Y * .95f),
                    new(direction.X * 1.35f, .08f, direction.Y * 1.35f));
            mesh.AddTube(.13f, 8, new(0, .5f, 0), new(.08f, 1, 0));
            mesh.Paint = Palette.Cocoa;
            mesh.AddSphere(new(.09f, 1.02f, 0), .13f, detail: 4);
        }),
    };

    /// <summary>Returns the model of a puddle.</summary>
    /// <param name="kind">Outline of the puddle, from 0 to 2.</param>
    public static Toy CreatePuddle(int kind) => new()
    {
        Name = "Puddle",
        CollisionShapes = [],
        Role = RenderRole.Backdrop,
        Model = Model.Create(mesh =>
        {
            foreach (var (colour, size, y) in ((Colour, float, float)[])[(new(0x56708C), 1.1f, .03f), (new(0x7FB6D6), 1, .05f)])
            {
                mesh.Paint = colour.WithGloss(.9f);
                using (mesh.PushTransform(new Vector3(0, y, 0), pitch: 90))
                    mesh.AddExtruded(Outline.SmoothClosed([.. Angle.Directions(30).Select((direction, i) =>
                        direction * new Vector2(1.6f, .8f) * size * (1 + .13f * MathF.Sin((2 + kind) * i * MathF.Tau / 30 + kind)))]),
                        .04f, .01f);
            }
        }),
    };

    /// <summary>Model of a plinth for a traveller who poses for a photo.</summary>
    public static Toy Plinth { get; } = new()
    {
        Name = "Plinth",
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Milk.Mix(Palette.Straw, .5f);
            mesh.AddRevolved(28, .08f, new(0, 0), new(1.25f, 0), new(1.15f, .42f), new(0, .45f));
            mesh.Paint = Palette.Honey;
            using (mesh.PushTransform(0, .44f, 0)) mesh.AddRevolved(24, .02f, new(0, 0), new(.8f, 0), new(.78f, .05f), new(0, .06f));
        }),
    };
}
