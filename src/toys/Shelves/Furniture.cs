using Toybox.Toys.Vehicles;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys;

// Furniture that faces the camera. Chairs have the right size for figures, and tables for chairs.
public partial class Toy
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .22f);

    // Beds. Sleeping figures lie with the head on the pillow at the left.

    public static Toy Bed(Colour? quilt = null, Colour? patches = null, Colour? frame = null) =>
        GetOrBuild((quilt, patches, frame), () =>
        {
            // The collider ends below the top of the quilt, so that taps reach the figure in the bed.
            var collider = CollisionShape.Box(new(7.4f, 1.2f, 3.6f), new(0, .6f, 0));
            return CreateStaticToy(
                "Bed",
                mesh => mesh.AddBed(frame ?? wood, quilt ?? Palette.Poppy, patches ?? Palette.Honey, Palette.Milk),
                collider)
                .WithSockets(CreateSleepingSocket(-1.25f, 1.62f, -.1f));
        });

    /// <summary>Returns a small bed for toddlers.</summary>
    public static Toy Cot(Colour? quilt = null, Colour? frame = null) =>
        GetOrBuild((quilt, frame), () => CreateStaticToy("Cot", mesh => CotModel.Draw(mesh, frame ?? Palette.Milk, quilt ?? Palette.Sky))
            .WithSockets(CreateSleepingSocket(-.15f, 1.32f, 0)));

    public static Toy BunkBed(Colour? lower = null, Colour? upper = null, Colour? frame = null) =>
        GetOrBuild((lower, upper, frame), () =>
            CreateStaticToy("Bunk bed", mesh => BunkBedModel.Draw(mesh, frame ?? wood, lower ?? Palette.Ocean, upper ?? Palette.Honey))
                .WithSockets(
                    CreateSleepingSocket(-1.1f, 1.5f, -.1f),
                    CreateSleepingSocket(-1.1f, 4.4f, -.1f) with { CustomName = "Upper sleeper" }));

    /// <summary>Returns a cradle for a toddler, which rocks while the animator parameter "IsWorking" is set.</summary>
    public static Toy Cradle(Colour? quilt = null, Colour? frame = null) => GetOrBuild((quilt, frame), () =>
    {
        var model = CreateJointedModel(mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, scale: 1.3f)) CradleModel.Draw(mesh, frame ?? wood, quilt ?? Palette.Blossom);
        });
        return CreateWorkingToy("Cradle", model, seconds: 2.4f, [Rotate(Joint.Body, x: Swing(9))],
            CreateSleepingSocket(.2f, 1.45f, 0, Joint.Body));
    });

    // Seats

    public static Toy Chair(Colour? frame = null, Colour? cushion = null) =>
        GetOrBuild((frame, cushion), () => CreateStaticToy("Chair", mesh => ChairModel.Draw(mesh, frame ?? wood, cushion ?? Palette.Poppy))
            .WithSockets(CreateSeatSocket(0, ChairModel.SeatHeight, -.05f)));

    public static Toy HighChair(Colour? seat = null, Colour? frame = null) =>
        GetOrBuild((seat, frame), () => CreateStaticToy("High chair", mesh => HighChairModel.Draw(mesh, frame ?? wood, seat ?? Palette.Sky))
            .WithSockets(CreateSeatSocket(0, height: 1.62f), CreateHoldSocket("Tray", 0, height: 2.21f, -.78f)));

    public static Toy Stool(Colour? seat = null, Colour? legs = null) =>
        GetOrBuild((seat, legs), () => CreateStaticToy("Stool", mesh => StoolModel.Draw(mesh, seat ?? Palette.Honey, legs ?? wood))
            .WithSockets(CreateSeatSocket(0, ChairModel.SeatHeight)));

    public static Toy Armchair(Colour? cloth = null, Colour? cushion = null) => GetOrBuild((cloth, cushion),
        () => CreateStaticToy("Armchair", mesh => SofaModel.Draw(mesh, 1, cloth ?? Palette.Lagoon, cushion ?? Palette.Honey))
        .WithSockets(CreateSeatSocket(x: 0, height: .86f, z: -.15f)));

    /// <summary>Returns a sofa with the given number of seats side by side.</summary>
    public static Toy Sofa(Colour? cloth = null, Colour? cushions = null, int seats = 2) =>
        GetOrBuild((cloth, cushions, seats), () =>
        {
            const float SeatWidth = 1.72f;
            var sockets = Enumerable.Range(0, seats)
                .Select(i => CreateSeatSocket((i - (seats - 1) / 2f) * SeatWidth, height: .86f, -.15f, i == 0 ? null : $"Seat {i + 1}"));
            return CreateStaticToy("Sofa", mesh => SofaModel.Draw(mesh, seats, cloth ?? Palette.Poppy, cushions ?? Palette.Honey))
                .WithSockets([.. sockets]);
        });

    /// <summary>Returns a rocking chair that rocks while the animator parameter "IsWorking" is set.</summary>
    public static Toy RockingChair(Colour? cushion = null, Colour? frame = null) =>
        GetOrBuild((cushion, frame), () =>
            CreateWorkingToy(
                "Rocking chair",
                CreateJointedModel(mesh =>
                    RockingChairModel.Draw(mesh, frame ?? Palette.Cocoa.Mix(Palette.Carrot, .3f), cushion ?? Palette.Lime)),
                seconds: 2,
                [Rotate(Joint.Body, x: Swing(8))],
                CreateSeatSocket(x: 0, height: 1, z: -.05f, joint: Joint.Body)));

    public static Toy BeanBag(Colour? cloth = null) =>
        GetOrBuild(cloth, () => CreateStaticToy("Bean bag", mesh => CushionModels.DrawBeanBag(mesh, cloth ?? Palette.Plum))
            .WithSockets(CreateSeatSocket(x: 0, height: .95f, z: -.35f)));

    public static Toy Cushion(Colour? cloth = null) => GetOrBuild(cloth, () => CreateStaticToy("Cushion", mesh =>
        {
            using (mesh.PushTransform(0, .29f, 0)) CushionModels.DrawCushion(mesh, cloth ?? Palette.Blossom, size: .75f);
            var buttonColour = (cloth ?? Palette.Blossom).Mix(Palette.Milk, .5f);
            mesh.SetPaint(buttonColour.WithGloss(.2f)).AddSphere(new(0, .64f, 0), new Vector3(.12f, .06f, .12f), detail: 3);
        }));

    // Tables

    public static Toy Table(Colour? top = null, Colour? legs = null, float width = 4, float depth = 2.2f) =>
        GetOrBuild((top, legs, width, depth), () =>
            CreateStaticToy("Table", mesh => Tables.DrawTable(mesh, width, depth, top ?? wood, legs ?? Palette.Milk))
                .WithSockets(CreateHoldSocket("Top", 0, Tables.Height)));

    public static Toy RoundTable(Colour? top = null, Colour? foot = null, float radius = 1.5f) => GetOrBuild((top, foot, radius),
        () => CreateStaticToy("Round table", mesh => Tables.DrawRoundTable(mesh, radius, top ?? Palette.Sky, foot ?? Palette.Milk))
        .WithSockets(CreateHoldSocket("Top", 0, Tables.Height)));

    public static Toy Desk(Colour? frame = null, Colour? drawers = null) =>
        GetOrBuild((frame, drawers), () => CreateStaticToy("Desk", mesh => Tables.DrawDesk(mesh, frame ?? wood, drawers ?? Palette.Lagoon))
            .WithSockets(CreateHoldSocket("Top", -.6f, Tables.Height, -.1f)));

    // Storage. Everything except shelves and the coat stand opens.

    public static Toy BedsideTable(Colour? drawers = null, Colour? frame = null) =>
        GetOrBuild((drawers, frame), () =>
            CreateOpeningToy(
                "Bedside table",
                ChestOfDrawersModel.Create(width: 2, height: 2, depth: 1.6f, frame ?? wood, drawers ?? Palette.Sky, 2),
                ChestOfDrawersModel.SlideDrawers,
                CreateHoldSocket("Top", 0, height: 2.21f, 0, Joint.Body)));

    public static Toy ChestOfDrawers(Colour? drawers = null, Colour? frame = null, int count = 3) =>
        GetOrBuild((drawers, frame, count), () =>
            CreateOpeningToy(
                "Chest of drawers",
                ChestOfDrawersModel.Create(width: 3, count * 1.1f + .4f, depth: 1.6f,
                    frame ?? Palette.Milk, drawers ?? Palette.Blossom, count),
                ChestOfDrawersModel.SlideDrawers,
                CreateHoldSocket("Top", 0, count * 1.1f + .61f, 0, Joint.Body)));

    public static Toy Wardrobe(Colour? doors = null, Colour? frame = null) =>
        GetOrBuild((doors, frame), () => WardrobeModel.Create(frame ?? wood, doors ?? Palette.Lagoon));

    public static Toy ToyChest(Colour? box = null, Colour? trim = null) =>
        GetOrBuild((box, trim), () => ToyChestModel.Create(box ?? Palette.Sky, trim ?? Palette.Milk));

    public static Toy Bookcase(Colour? frame = null, int shelves = 2, float width = 3) =>
        GetOrBuild((frame, shelves, width), () =>
            CreateStaticToy("Bookcase", mesh => BookcaseModel.Draw(mesh, width, shelves, frame ?? wood))
                .WithSockets(CreateHoldSocket("Top", 0, shelves * 1.85f + .47f)));

    /// <summary>Returns a wall shelf full of books.</summary>
    public static Toy BookShelf(Colour? frame = null, float width = 3.6f, int books = 1) =>
        GetOrBuildStatic((frame, width, books), "Book shelf", mesh => mesh.AddBookShelf(width, frame ?? wood, books));

    public static Toy CoatStand(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Coat stand", mesh => CoatStandModel.Draw(mesh, colour ?? wood));

    // Lamps and fireplace

    public static Toy TableLamp(Colour? foot = null) => GetOrBuild(foot,
        () => CreateStaticToy("Table lamp", mesh => mesh.AddTableLamp(foot ?? Palette.Poppy)).WithLamps((new(0, 1.5f, -.9f), 2.6f)));

    public static Toy FloorLamp(Colour? foot = null, Colour? shade = null) =>
        GetOrBuild((foot, shade), () =>
            CreateStaticToy("Floor lamp", mesh => LampModels.DrawFloorLamp(mesh, foot ?? Palette.Ocean, shade ?? Palette.Honey))
                .WithLamps((new(0, 3.5f, -1), 2.8f)));

    /// <summary>Returns a ceiling lamp, which hangs down from its origin.</summary>
    public static Toy CeilingLamp(Colour? shade = null) =>
        GetOrBuild(shade, () => CreateStaticToy("Ceiling lamp", mesh => LampModels.DrawCeilingLamp(mesh, shade ?? Palette.Poppy))
            .WithLamps((new(0, -1.9f, -1), 2.8f)));

    /// <summary>Returns a fireplace with a flickering fire.</summary>
    public static Toy Fireplace(Colour? stone = null, Colour? shelf = null) =>
        GetOrBuild((stone, shelf), () =>
        {
            var toy = new Toy
            {
                Name = "Fireplace",
                RiggedModel = FireplaceModel.Create(stone ?? Palette.Milk.Mix(Palette.Straw, .4f), shelf ?? wood),
                IdleClip = FlameModel.Flickering,
                Sockets = [CreateHoldSocket("Top", 0, height: 3.24f, -.1f, Joint.Body)],
            };
            return toy.WithLamps((new(0, 1.2f, -1), 2.2f));
        });

    // Clocks

    /// <summary>Returns a wall clock. <c>Joint.Boom</c> is the minute hand, and <c>Joint.Stick</c> is the hour hand.</summary>
    public static Toy WallClock(Colour? rim = null) => GetOrBuild(rim, () => new()
    {
        Name = "Wall clock",
        RiggedModel = WallClockModel.Create(rim ?? Palette.Poppy),
        IdleClip = ClockFace.Ticking,
    });

    /// <summary>Returns a grandfather clock with a swinging pendulum.</summary>
    public static Toy GrandfatherClock(Colour? frame = null, Colour? trim = null) =>
        GetOrBuild((frame, trim), () => new()
        {
            Name = "Grandfather clock",
            RiggedModel = GrandfatherClockModel.Create(frame ?? Palette.Cocoa.Mix(Palette.Carrot, .35f), trim ?? Palette.Honey),
            IdleClip = ClockFace.Ticking,
        });

    public static Toy AlarmClock(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Alarm clock", mesh => AlarmClockModel.Draw(mesh, colour ?? Palette.Lagoon));

    // Decoration for walls and floors

    public static Toy Mirror(Colour? frame = null) =>
        GetOrBuildStatic(frame, "Mirror", mesh => MirrorModel.Draw(mesh, frame ?? Palette.Honey));

    public static Toy StandingMirror(Colour? frame = null) =>
        GetOrBuildStatic(frame, "Standing mirror", mesh => MirrorModel.DrawOnStand(mesh, frame ?? Palette.Blossom));

    /// <summary>Returns a framed picture.</summary>
    /// <param name="motif">0 for hills, 1 for a boat, 2 for a flower.</param>
    public static Toy Picture(int motif = 0, Colour? frame = null) =>
        GetOrBuildStatic((motif, frame), "Picture", mesh => WallPictureModel.Draw(mesh, frame ?? Palette.Honey, motif));

    /// <summary>Returns curtains on a rod. The origin is the middle of the rod.</summary>
    public static Toy Curtains(Colour? cloth = null, float width = 5, float height = 4.9f) =>
        GetOrBuildStatic((cloth, width, height), "Curtains", mesh => CurtainsModel.Draw(mesh, width, height, cloth ?? Palette.Honey));

    public static Toy Rug(Colour? colour = null, Colour? borderColour = null, float width = 5, float depth = 3) =>
        GetOrBuildStatic((colour, borderColour, width, depth), "Rug",
            mesh => RugModel.Draw(mesh, width, depth, colour ?? Palette.Poppy, borderColour ?? Palette.Honey));

    public static Toy RoundRug(Colour? colour = null, Colour? borderColour = null, float radius = 2.6f) =>
        GetOrBuildStatic((colour, borderColour, radius), "Round rug",
            mesh => mesh.AddRug(radius,
                colour ?? Palette.Ocean, Palette.Milk, borderColour ?? Palette.Sky, Palette.Milk.Mix(borderColour ?? Palette.Sky, .5f)));

    // Media and other objects

    public static Toy Television(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Television", mesh => TelevisionModel.Draw(mesh, colour ?? Palette.Carrot));

    public static Toy Radio(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Radio", mesh => RadioModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Telephone(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Telephone", mesh => TelephoneModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Vase(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Vase", mesh => VaseModel.Draw(mesh, colour ?? Palette.Ocean));

    public static Toy Book(Colour? cover = null, bool open = false) =>
        GetOrBuildStatic((cover, open), "Book", mesh =>
        {
            if (open) BookModels.DrawOpenBook(mesh, cover ?? Palette.Ocean);
            else BookModels.DrawClosedBook(mesh, cover ?? Palette.Ocean);
        });

    // Returns a socket for a figure that lies on its back. The figure is turned slightly towards the camera, so that its face is visible.
    static Socket CreateSleepingSocket(float x, float y, float z, Joint? joint = null)
    {
        var yaw = Matrix4x4.CreateRotationY(MathF.PI / 2);
        var pitch = Matrix4x4.CreateRotationX(-.6f);
        var roll = Matrix4x4.CreateRotationZ(-.1f);
        var rotation = Quaternion.CreateFromRotationMatrix(yaw * pitch * roll);
        return new(SocketKind.Hold, new(x, y, z), rotation.ToEuler(), joint, CustomName: "Sleeper");
    }
}
