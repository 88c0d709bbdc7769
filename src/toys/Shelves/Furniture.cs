using Toybox.Toys.Vehicles;

namespace Toybox.Toys;

// Furniture that faces the camera. Chairs have the right size for figures, and tables for chairs.
public partial class Toy
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .22f);

    // Beds. Sleeping figures lie with the head on the pillow at the left.

    public static Toy Bed(Colour? quilt = null, Colour? patches = null, Colour? frame = null) =>
        Once((nameof(Bed), quilt, patches, frame), () =>
        // The collider ends below the top of the quilt, so that taps reach the figure in the bed.
        StaticToy("Bed", mesh => mesh.Bed(frame ?? wood, quilt ?? Palette.Poppy, patches ?? Palette.Honey, Palette.Milk),
            CollisionShape.Box(new(7.4f, 1.2f, 3.6f), new(0, .6f, 0))).With(SleepingSocket(-1.25f, 1.62f, -.1f)));

    /// <summary>Small bed for toddlers.</summary>
    public static Toy Cot(Colour? quilt = null, Colour? frame = null) => Once((nameof(Cot), quilt, frame), () =>
        StaticToy("Cot", mesh => Beds.Cot(mesh, frame ?? Palette.Milk, quilt ?? Palette.Sky)).With(SleepingSocket(-.15f, 1.32f, 0)));

    public static Toy BunkBed(Colour? lower = null, Colour? upper = null, Colour? frame = null) =>
        Once((nameof(BunkBed), lower, upper, frame), () =>
            StaticToy("Bunk bed", mesh => Beds.BunkBed(mesh, frame ?? wood, lower ?? Palette.Ocean, upper ?? Palette.Honey))
                .With(SleepingSocket(-1.1f, 1.5f, -.1f), SleepingSocket(-1.1f, 4.4f, -.1f) with { CustomName = "Upper sleeper" }));

    /// <summary>Cradle for a toddler, which rocks while the animator parameter "IsWorking" is set.</summary>
    public static Toy Cradle(Colour? quilt = null, Colour? frame = null) => Once((nameof(Cradle), quilt, frame), () =>
        WorkingToy("Cradle",
        JointedModel(mesh => { using (mesh.At(Vector3.Zero, scale: 1.3f)) Beds.Cradle(mesh, frame ?? wood, quilt ?? Palette.Blossom);
            }), 2.4f,
            (pose, t) => pose.Turn(Joint.Body, x: 9 * Curves.Swing(t, 1 / 2.4f)), SleepingSocket(.2f, 1.45f, 0, Joint.Body)));

    // Seats

    public static Toy Chair(Colour? frame = null, Colour? cushion = null) => Once((nameof(Chair), frame, cushion), () =>
        StaticToy("Chair", mesh => Seats.Chair(mesh, frame ?? wood, cushion ?? Palette.Poppy)).With(Seat(0, Seats.Height, -.05f)));

    public static Toy HighChair(Colour? seat = null, Colour? frame = null) => Once((nameof(HighChair), seat, frame), () =>
        StaticToy("High chair", mesh => Seats.HighChair(mesh, frame ?? wood, seat ?? Palette.Sky))
            .With(Seat(0, 1.62f), HoldSocket("Tray", 0, 2.21f, -.78f)));

    public static Toy Stool(Colour? seat = null, Colour? legs = null) => Once((nameof(Stool), seat, legs), () =>
        StaticToy("Stool", mesh => Seats.Stool(mesh, seat ?? Palette.Honey, legs ?? wood)).With(Seat(0, Seats.Height)));

    public static Toy Armchair(Colour? cloth = null, Colour? cushion = null) => Once((nameof(Armchair), cloth, cushion), () =>
        StaticToy("Armchair", mesh => Seats.Sofa(mesh, 1, cloth ?? Palette.Lagoon, cushion ?? Palette.Honey)).With(Seat(0, .86f, -.15f)));

    /// <summary>Sofa with a number of seats side by side.</summary>
    public static Toy Sofa(Colour? cloth = null, Colour? cushions = null, int seats = 2) =>
        Once((nameof(Sofa), cloth, cushions, seats), () =>
            StaticToy("Sofa", mesh => Seats.Sofa(mesh, seats, cloth ?? Palette.Poppy, cushions ?? Palette.Honey))
                .With([.. Enumerable.Range(0, seats)
                .Select(i => Seat((i - (seats - 1) / 2f) * 1.72f, .86f, -.15f, i == 0 ? null : $"Seat {i + 1}"))]));

    /// <summary>Rocking chair that rocks while the animator parameter "IsWorking" is set.</summary>
    public static Toy RockingChair(Colour? cushion = null, Colour? frame = null) => Once((nameof(RockingChair), cushion, frame), () =>
        WorkingToy("Rocking chair",
            JointedModel(mesh => Seats.RockingChair(mesh, frame ?? Palette.Cocoa.Mix(Palette.Carrot, .3f), cushion ?? Palette.Lime)), 2,
            (pose, t) => pose.Turn(Joint.Body, x: 8 * Curves.Swing(t, .5f)), Seat(0, 1, -.05f, joint: Joint.Body)));

    public static Toy BeanBag(Colour? cloth = null) => Once((nameof(BeanBag), cloth), () =>
        StaticToy("Bean bag", mesh => Seats.BeanBag(mesh, cloth ?? Palette.Plum)).With(Seat(0, .95f, -.35f)));

    public static Toy Cushion(Colour? cloth = null) => Once((nameof(Cushion), cloth), () =>
        StaticToy("Cushion", mesh =>
        {
            using (mesh.At(0, .29f, 0)) Seats.Cushion(mesh, cloth ?? Palette.Blossom, .75f);
            var buttonColour = (cloth ?? Palette.Blossom).Mix(Palette.Milk, .5f);
            mesh.In(buttonColour.Shine(.2f)).AddSphere(new(0, .64f, 0), new Vector3(.12f, .06f, .12f), 3);
        }));

    // Tables

    public static Toy Table(Colour? top = null, Colour? legs = null, float width = 4, float depth = 2.2f) =>
        Once((nameof(Table), top, legs, width, depth), () =>
            StaticToy("Table", mesh => Tables.Table(mesh, width, depth, top ?? wood, legs ?? Palette.Milk))
                .With(HoldSocket("Top", 0, Tables.Height)));

    public static Toy RoundTable(Colour? top = null, Colour? foot = null, float radius = 1.5f) =>
        Once((nameof(RoundTable), top, foot, radius), () =>
            StaticToy("Round table", mesh => Tables.RoundTable(mesh, radius, top ?? Palette.Sky, foot ?? Palette.Milk))
                .With(HoldSocket("Top", 0, Tables.Height)));

    public static Toy Desk(Colour? frame = null, Colour? drawers = null) => Once((nameof(Desk), frame, drawers), () =>
        StaticToy("Desk", mesh => Tables.Desk(mesh, frame ?? wood, drawers ?? Palette.Lagoon))
            .With(HoldSocket("Top", -.6f, Tables.Height, -.1f)));

    // Storage. Everything except shelves and the coat stand opens.

    public static Toy BedsideTable(Colour? drawers = null, Colour? frame = null) => Once((nameof(BedsideTable), drawers, frame), () =>
        OpeningToy("Bedside table", Storage.Chest(2, 2, 1.6f, frame ?? wood, drawers ?? Palette.Sky, 2), Storage.SlideDrawers,
            HoldSocket("Top", 0, 2.21f, 0, Joint.Body)));

    public static Toy ChestOfDrawers(Colour? drawers = null, Colour? frame = null, int count = 3) =>
        Once((nameof(ChestOfDrawers), drawers, frame, count), () =>
            OpeningToy("Chest of drawers", Storage.Chest(3, count * 1.1f + .4f, 1.6f, frame ?? Palette.Milk, drawers ?? Palette.Blossom,
                count), Storage.SlideDrawers, HoldSocket("Top", 0, count * 1.1f + .61f, 0, Joint.Body)));

    public static Toy Wardrobe(Colour? doors = null, Colour? frame = null) =>
        Once((nameof(Wardrobe), doors, frame), () => Storage.Wardrobe(frame ?? wood, doors ?? Palette.Lagoon));

    public static Toy ToyChest(Colour? box = null, Colour? trim = null) =>
        Once((nameof(ToyChest), box, trim), () => Storage.ToyChest(box ?? Palette.Sky, trim ?? Palette.Milk));

    public static Toy Bookcase(Colour? frame = null, int shelves = 2, float width = 3) =>
        Once((nameof(Bookcase), frame, shelves, width), () =>
            StaticToy("Bookcase", mesh => Storage.Bookcase(mesh, width, shelves, frame ?? wood))
                .With(HoldSocket("Top", 0, shelves * 1.85f + .47f)));

    /// <summary>Wall shelf full of books.</summary>
    public static Toy BookShelf(Colour? frame = null, float width = 3.6f, int books = 1) =>
        Once((nameof(BookShelf), frame, width, books), () => StaticToy("Book shelf", mesh => mesh.BookShelf(width, frame ?? wood, books)));

    public static Toy CoatStand(Colour? colour = null) => Once((nameof(CoatStand), colour), () =>
        StaticToy("Coat stand", mesh => Storage.CoatStand(mesh, colour ?? wood)));

    // Lamps and fireplace

    public static Toy TableLamp(Colour? foot = null) => Once((nameof(TableLamp), foot), () =>
        StaticToy("Table lamp", mesh => mesh.TableLamp(foot ?? Palette.Poppy)).WithLamps((new(0, 1.5f, -.9f), 2.6f)));

    public static Toy FloorLamp(Colour? foot = null, Colour? shade = null) => Once((nameof(FloorLamp), foot, shade), () =>
        StaticToy("Floor lamp", mesh => HomeDecor.FloorLamp(mesh, foot ?? Palette.Ocean, shade ?? Palette.Honey))
            .WithLamps((new(0, 3.5f, -1), 2.8f)));

    /// <summary>Lamp that hangs down from its origin.</summary>
    public static Toy CeilingLamp(Colour? shade = null) => Once((nameof(CeilingLamp), shade), () =>
        StaticToy("Ceiling lamp", mesh => HomeDecor.CeilingLamp(mesh, shade ?? Palette.Poppy)).WithLamps((new(0, -1.9f, -1), 2.8f)));

    /// <summary>Fireplace with a flickering fire.</summary>
    public static Toy Fireplace(Colour? stone = null, Colour? shelf = null) => Once((nameof(Fireplace), stone, shelf), () => new Toy
    {
        Name = "Fireplace", Puppet = HomeDecor.Fireplace(stone ?? Palette.Milk.Mix(Palette.Straw, .4f), shelf ?? wood),
            IdleClip = HomeDecor.Flickering,
        Sockets = [HoldSocket("Top", 0, 3.24f, -.1f, Joint.Body)],
    }.WithLamps((new(0, 1.2f, -1), 2.2f)));

    // Clocks

    /// <summary>Wall clock. <c>Joint.Boom</c> is the minute hand, and <c>Joint.Stick</c> is the hour hand.</summary>
    public static Toy WallClock(Colour? rim = null) => Once((nameof(WallClock), rim), () =>
        new Toy { Name = "Wall clock", Puppet = HomeDecor.WallClock(rim ?? Palette.Poppy), IdleClip = HomeDecor.Ticking });

    /// <summary>Grandfather clock with a swinging pendulum.</summary>
    public static Toy GrandfatherClock(Colour? frame = null, Colour? trim = null) => Once((nameof(GrandfatherClock), frame, trim), () =>
        new Toy
        {
            Name = "Grandfather clock", IdleClip = HomeDecor.Ticking,
            Puppet = HomeDecor.GrandfatherClock(frame ?? Palette.Cocoa.Mix(Palette.Carrot, .35f), trim ?? Palette.Honey),
        });

    public static Toy AlarmClock(Colour? colour = null) =>
        Once((nameof(AlarmClock), colour), () => StaticToy("Alarm clock", mesh => HomeDecor.AlarmClock(mesh, colour ?? Palette.Lagoon)));

    // Decoration for walls and floors

    public static Toy Mirror(Colour? frame = null) =>
        Once((nameof(Mirror), frame), () => StaticToy("Mirror", mesh => HomeDecor.Mirror(mesh, frame ?? Palette.Honey, stands: false)));

    public static Toy StandingMirror(Colour? frame = null) => Once((nameof(StandingMirror), frame), () =>
        StaticToy("Standing mirror", mesh => HomeDecor.Mirror(mesh, frame ?? Palette.Blossom, stands: true)));

    /// <summary>Framed picture.</summary>
    /// <param name="motif">0 for hills, 1 for a boat, 2 for a flower.</param>
    public static Toy Picture(int motif = 0, Colour? frame = null) =>
        Once((nameof(Picture), motif, frame), () => StaticToy("Picture", mesh => HomeDecor.Picture(mesh, frame ?? Palette.Honey, motif)));

    /// <summary>Curtains on a rod. The origin is the middle of the rod.</summary>
    public static Toy Curtains(Colour? cloth = null, float width = 5, float height = 4.9f) =>
        Once((nameof(Curtains), cloth, width, height), () =>
            StaticToy("Curtains", mesh => HomeDecor.Curtains(mesh, width, height, cloth ?? Palette.Honey)));

    public static Toy Rug(Colour? colour = null, Colour? other = null, float width = 5, float depth = 3) =>
        Once((nameof(Rug), colour, other, width, depth), () =>
            StaticToy("Rug", mesh => HomeDecor.Rug(mesh, width, depth, colour ?? Palette.Poppy, other ?? Palette.Honey)));

    public static Toy RoundRug(Colour? colour = null, Colour? other = null, float radius = 2.6f) =>
        Once((nameof(RoundRug), colour, other, radius), () =>
            StaticToy("Round rug", mesh =>
                mesh.Rug(radius, colour ?? Palette.Ocean, Palette.Milk, other ?? Palette.Sky,
                    Palette.Milk.Mix(other ?? Palette.Sky, .5f))));

    // Media and other objects

    public static Toy Television(Colour? colour = null) => Once((nameof(Television), colour), () =>
        StaticToy("Television", mesh => HomeDecor.Television(mesh, colour ?? Palette.Carrot)));

    public static Toy Radio(Colour? colour = null) => Once((nameof(Radio), colour), () =>
        StaticToy("Radio", mesh => HomeDecor.Radio(mesh, colour ?? Palette.Poppy)));

    public static Toy Telephone(Colour? colour = null) =>
        Once((nameof(Telephone), colour), () => StaticToy("Telephone", mesh => HomeDecor.Telephone(mesh, colour ?? Palette.Poppy)));

    public static Toy Vase(Colour? colour = null) => Once((nameof(Vase), colour), () =>
        StaticToy("Vase", mesh => HomeDecor.Vase(mesh, colour ?? Palette.Ocean)));

    public static Toy Book(Colour? cover = null, bool open = false) =>
        Once((nameof(Book), cover, open), () => StaticToy("Book", mesh => HomeDecor.Book(mesh, cover ?? Palette.Ocean, open)));

    // Returns a socket for a figure that lies on its back. The figure is turned slightly toward the camera, so that its face is visible.
    static Socket SleepingSocket(float x, float y, float z, Joint? joint = null) => new(SocketKind.Hold, new(x, y, z),
        Quaternion.CreateFromRotationMatrix(Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateRotationX(-.6f) *
            Matrix4x4.CreateRotationZ(-.1f)).ToEuler(), joint, "Sleeper");
}
