using Mobbi;
using Mobbi.Props;
using Mobbi.Zelt.BrickBuilding;
using Toybox.Toys.Building;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Examples;

/// <summary>
/// A cloud over a meadow, full of bricks, friends and things. Pull something out and build with it; what stands on a brick comes along with
/// it. The vacuum gives everything back to the cloud.
/// </summary>
sealed class CloudMeadow : Meadow
{
    /// <summary>Where fingers carry things, and where they fall: in front of the building.</summary>
    const float Front = -2.7f;

    const float SlotWidth = 138, CloudHeight = 150, Margin = 20;

    CheeredBuilding building = null!;
    CloudGame game = null!;

    protected override void Furnish()
    {
        var eye = Find("Camera")!.Get<Camera>()!;
        eye.Transform.SetPose(new(0, 7.4f, -22.5f), Angle.Turn(7, 0, 0));
        eye.Sharp = new(12, 38);
        // The cloud would hide it.
        Find("Sun")!.IsActive = false;
        game = Add<CloudGame>();
        building = game.With<CheeredBuilding>();
        building.stars = Add(Spray.Stars).Get<ParticleSystem>();
        building.stars!.Object.IsActive = false;
        game.building = building;

        var shape = BrickShape.Block(16, 1, deep: 4);
        var plate = Add(new Toy { Name = "Plate", Model = shape.Model, Colour = Palette.Straw.Mix(Palette.Carrot, .25f) });
        plate.With<Silhouette>(side => side.Corners = shape.Side);
        building.basePlates = [plate.With<BasePlate>(piece => piece.attachPointVariations = plate.Places(shape))];

        foreach (var (look, x, yaw) in new[] { (Folk.Leo, -8.3f, 160f), (Folk.Mei, 8.3f, 200) })
            building.permenentTottles.Add(Add(Toy.Person(look), new(x, 0, Front), yaw).WithStacking(Front));
        game.visitors = [Friend(Folk.Leo), Friend(Folk.Mei)];
        Add(Toy.Animal("dog"), new(-7.4f, 0, 3.2f), 150);
        foreach (var (toy, x, z) in new[] { (Toy.Flower(), -10.8f, -1f), (Toy.Tulip(), -9.8f, 1.8f),
            (Toy.Flower(Palette.Blossom), 8.6f, 3.4f), (Toy.Grass(), 7.2f, 1.6f) })
            Add(toy, new(x, 0, z), x * 40, 1.2f);
        Castle(building.basePlates[0]);
        Cloud(eye);
    }

    // Somebody has begun a castle, and sits on its gate.
    void Castle(BuildComponent plate)
    {
        var foot = Stand(Brick(BrickShape.Block(2), Palette.Poppy), plate, -1.5f);
        Stand(Brick(BrickShape.Block(2), Palette.Poppy), plate, 1.5f);
        var gate = Stand(Brick(BrickShape.Arch(), Palette.Sky), foot, 1.5f);
        Stand(Friend(Folk.Noor), gate, 1);
        Stand(Balloon(), gate, -1.5f);
        var tower = Stand(Brick(BrickShape.Round(), Palette.Leaf), Stand(Brick(BrickShape.Block(2), Palette.Honey), plate, -5));
        Stand(Brick(BrickShape.Cone(), Palette.Ocean), tower);
        Stand(Cake(), Stand(Brick(BrickShape.Block(4), Palette.Blossom), plate, 5.5f), -.5f);

        BuildComponent Stand(SceneObject thing, BuildComponent on, float pegs = 0)
        {
            thing.IsActive = true;
            var piece = thing.Get<BuildComponent>()!;
            piece.SetData(building);
            return piece.StandOn(on, pegs);
        }
    }

    SceneObject Brick(BrickShape shape, Colour colour) => Asleep(Add(new StackingBrick(shape, colour)));

    SceneObject Friend(Look look)
    {
        var person = Add(Toy.Person(look));
        person.WithStacking(Front);
        return Asleep(person);
    }

    SceneObject Cake()
    {
        var thing = Thing("Cake", cake, new(.9f, 1));
        thing.With<Food>(food => (food.color1, food.color2, food.numBitesRequiredToConsume) = (Palette.Blossom, Palette.Cocoa, 3));
        return thing;
    }

    SceneObject Balloon()
    {
        var thing = Thing("Balloon", null, new(.8f, 2.2f));
        var rubber = new Toy { Name = "Rubber", Model = balloon, Moves = Toys.Motion.ThingMoves.Balloon, Solids = [] };
        Add(rubber, parent: thing.Transform).Get<ModelRenderer>()!.Colour = Palette.Milk;
        thing.With<BallCollider>(ball => (ball.Centre, ball.Radius) = (new(0, 1.75f, 0), .62f));
        thing.With<Balloon>(balloon => balloon.balloonColors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Plum]);
        return thing;
    }

    SceneObject Thing(string name, Model? model, Vector2 size)
    {
        var thing = model is null ? Add(name) : Add(new Toy { Name = name, Model = model });
        thing.With<Silhouette>(side =>
            side.Corners = [new(-size.X / 2, 0), new(size.X / 2, 0), new(size.X / 2, size.Y), new(-size.X / 2, size.Y)]);
        thing.With<UprightProp>(prop => prop.holdPosition = LeftHand | RightHand);
        thing.With<HandyThing>(piece => piece.baseTypeID = BuildComponent.BaseType.Misc);
        return Asleep(thing);
    }

    static SceneObject Asleep(SceneObject thing)
    {
        thing.IsActive = false;
        if (thing.Get<BaseProp>() is { } prop) prop.draggingPlane = new(0, 0, Front);
        return thing;
    }

    void Cloud(Camera eye)
    {
        var root = Add("Cloud").With<UiRoot>(root => (root.Camera, root.ReferenceSize, root.PlaneDistance) = (eye, new(1280, 720), 14));
        var cloud = root.Rect.Add("Puffs", new(1280, CloudHeight), anchor: new(.5f, 1));
        // Fingers hold on to it everywhere.
        cloud.With<UiImage>(image => image.Colour = Tint.Clear);
        for (int i = 0; i < puffs.Length; i++)
        {
            var puff = cloud.Object.Child("Puff", new(-720 + 360 * i, -28, 80));
            // Flat, so that all of it looks at the viewer and not at the grass.
            puff.Transform.LocalScale = new(128, 128, 34);
            puff.With<ModelRenderer>(look => (look.Model, look.Role) = (puffs[i], Role.Backdrop));
        }

        Look[] friends = [Folk.Amara, Folk.Tom, Folk.Zuri, Folk.Noor];
        (SceneObject Thing, Toy Look, float High)[][] goods =
        [
            Bricks(BrickShape.Block(2), Palette.Poppy, Palette.Sky, Palette.Leaf),
            Bricks(BrickShape.Block(4), Palette.Honey, Palette.Blossom, Palette.Ocean),
            [.. friends.Select(look => (Friend(look), Shown(null, look), 2.4f))],
            Bricks(BrickShape.Round(), Palette.Sky, Palette.Carrot, Palette.Plum),
            [(Balloon(), Shown(balloon), 2.3f)], Bricks(BrickShape.Arch(), Palette.Leaf, Palette.Poppy), [(Cake(), Shown(cake), 1)],
            Bricks(BrickShape.Cone(), Palette.Ocean, Palette.Poppy), Bricks(BrickShape.Block(1), Palette.Milk, Palette.Plum, Palette.Honey),
            Bricks(BrickShape.Block(6), Palette.Leaf, Palette.Poppy),
        ];
        var content = cloud.Add("Slots", new(goods.Length * SlotWidth + 2 * Margin, CloudHeight), anchor: new(0, .5f));
        var strip = cloud.With<MultiEventMultiTouchScrollRect>(strip =>
            (strip.Content, strip.IsHorizontal, strip.IsVertical) = (content, true, false));
        var sounds = root.With<BrickBuildingSoundPlayer>();
        game.cloud = root.With<BrickBuildingDispenserController>(dispenser =>
        {
            (dispenser.cloudDispenserGroup, dispenser.scrollRect, dispenser.canvasScaler) = (cloud, strip, root);
            (dispenser.sceneCheckObject, dispenser.timeoutControllerObject, dispenser.brickBuildingSoundPlayer) = (game, game, sounds);
            (dispenser.brickBuildingController, dispenser.zSpawnPlane) = (building, Front);
            for (int i = 0; i < goods.Length; i++) dispenser.UIElements.Add(Slot(content, i, goods[i]));
        });

        building.brickBuildingClearBricksUI =
            root.Rect.AddVacuum<BrickBuildingClearBricksUI>("Vacuum", building, 112, new(-22, -186), new(1, 1), game);
    }

    (SceneObject, Toy, float)[] Bricks(BrickShape shape, params Colour[] colours) =>
        [.. colours.Select(colour =>
            (Brick(shape, colour), new Toy { Name = "Look", Model = shape.Model, Colour = colour, Solids = [] }, shape.Size.Y))];

    static Toy Shown(Model? model, Look? look = null) =>
        look is null ? new() { Name = "Look", Model = model, Colour = Palette.Poppy, Solids = [] }
        : new() { Name = "Look", Puppet = Toy.Person(look).Puppet, Moves = Toy.Person(look).Moves, IsAlive = true, Solids = [] };

    static ToySlot Slot(UiRect content, int index, (SceneObject Thing, Toy Look, float High)[] goods)
    {
        var rect = content.Add($"Slot {index + 1}", new(SlotWidth - 14), new((index + .5f) * SlotWidth + Margin, 4), new(0, .5f));
        rect.Pivot = new(.5f);
        rect.With<UiImage>(image => (image.Picture, image.Colour) = (UiPictures.Disc, Palette.Sky.Mix(Palette.Milk, .6f)));
        return rect.With<ToySlot>(slot =>
        {
            slot.shelf = rect.Object.Child("Shelf").Transform;
            foreach (var (thing, look, high) in goods)
            {
                slot.prefabs.Add(new() { PrefabTransform = thing.Transform, Sprite = UiPictures.Disc });
                float wide = look.Model is { } model ? model[Level.Far].Bounds.High.X * 2 : 1.6f,
                    scale = MathF.Min(MathF.Min(96 / wide, 88 / high), 50);
                var shown = slot.shelf.Object.Child("Look", new(0, -high * scale / 2 - 2, 0), new(-12, look.Puppet is null ? 24 : 180, 0),
                    scale);
                look.Furnish(shown);
                foreach (var renderer in shown.GetAll<Renderer>()) renderer.Role = Role.Backdrop;
                slot.looks.Add(shown);
            }
        });
    }

    static readonly Model cake = Model.Of(b =>
    {
        b.Paint = Palette.Cocoa.Mix(Palette.Carrot, .35f).Shine(.3f);
        b.Turn(24, .06f, new(0, 0), new(.56f, 0), new(.56f, .5f), new(0, .5f));
        b.Paint = Palette.Blossom;
        using (b.At(0, .45f, 0)) b.Turn(24, .1f, new(.5f, 0), new(.62f, 0), new(.62f, .24f), new(0, .26f));
        foreach (var way in Angle.Around(8)) b.Ball(new(way.X * .57f, .45f, way.Y * .57f), new Vector3(.11f, .16f, .11f), 4);
        b.Paint = Palette.Poppy;
        b.Ball(new(0, .82f, 0), .17f, 5);
    });

    static readonly Model balloon = Model.Of(b => b.Balloon(Paint.Tinted));

    // A bank of clouds, in hundreds of the cloud's own units.
    static readonly Model[] puffs = [.. Enumerable.Range(0, 5).Select(i => Model.Of(b =>
    {
        b.Paint = Palette.Milk.Mix(Palette.Sky, .12f).Shine(.2f);
        float up = i % 2 * .14f;
        b.Blob([new(-1.1f, up, 0, .95f), new(0, .1f - up, .1f, 1), new(1.15f, up * .5f, 0, .9f), new(0, 1.2f, .3f, 1.5f)], .3f, 16);
    }))];
}
