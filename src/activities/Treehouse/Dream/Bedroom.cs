namespace Mobbi.Treehouse;

/// <summary>Builds the bedroom at night, where the grandmother watches over three kids.</summary>
static class Bedroom
{
    /// <summary>Z coordinate of the bedroom's back wall.</summary>
    const float BackWallZ = 3.4f;

    static readonly Colour lilac = new(0xB9A4E8);

    /// <summary>Adds the bedroom's walls, window and furniture.</summary>
    public static void AddRoom(DreamScene scene, SceneObject room)
    {
        var backdrop = new RoomBackdrop(Pattern.Boards(new(0x9F86C9)), Pattern.Stars(lilac, lilac.Mix(Palette.Honey, .4f)))
        {
            WallZ = BackWallZ / scene.ToyScale,
            Windows = [new WallWindow(0, Width: 5.4f, Height: 4.4f, SillHeight: 4.2f) { Curtains = Palette.Blossom, IsArched = true }],
        };
        scene.AddToy(backdrop, default, room);
        scene.AddToy(Toy.Moon(), new(.35f, 4.2f, BackWallZ + 3), room, scale: .45f);
        scene.AddToy(Toy.RoundRug(new(0xE9B7DA), new(0xF7DDEB), radius: 4.2f), new(0, .01f, -1.1f), room).DisableColliders();
        var table = scene.AddToy(Toy.BedsideTable(), new(-1.35f, 0, 2.2f), room, scale: 1.1f);
        table.AddTapResponse(sound: "sfx_wood_knock");
        var lamp = scene.AddToy(Toy.Lantern(Palette.Honey), new(-1.35f, .95f, 2.1f), room, scale: 1.1f).AddTapResponse(sound: "sfx_bell");
        lamp.Add<Glow>(static glow =>
        {
            glow.Colour = new(0xFFD58A);
            glow.Radius = 2.6f;
            glow.Range = 13;
        });
        scene.AddToy(Toy.TeddyBear(), new(3.1f, 0, -1.6f), room, scale: .9f).AddTapResponse(sound: "teddy");
        scene.AddToy(Toy.BookShelf(), new(-4.3f, 3.4f, BackWallZ - .35f), room).AddTapResponse(sound: "sfx_wood_knock");
        scene.AddToy(Toy.Bunting(width: 5), new(4.1f, 4.3f, BackWallZ - .15f), room).AddTapResponse(sound: "sfx_paper_rustle");
    }

    /// <summary>Adds three beds, each with a sleeping kid.</summary>
    public static void AddChildrenInBed(DreamScene scene, DRTRSceneController game)
    {
        const float Size = .78f;
        (Appearance Appearance, Vector3 Position, float Yaw, Colour Quilt)[] beds =
        [
            (Characters.Niva, new(-3.75f, 0, .75f), 12, new(0x4FB7B0)),
            (Characters.SleepyChild, new(.25f, 0, -.75f), 8, new(0xF0708F)),
            (Characters.Otto, new(3.9f, 0, .75f), 168, new(0xF5B942)),
        ];
        foreach (var (appearance, position, yaw, quilt) in beds)
        {
            var bed = scene.AddToy(Toy.Bed(quilt, Palette.Milk, Palette.Milk), position, game.bedroom, Size);
            bed.Transform.LocalEulerAngles = new(0, yaw, 0);
            bed.AddTapResponse(sound: "sfx_boing_small");
            // The pillow is slightly lower than usual, so that the toes do not stick out of the quilt.
            var pillow = bed.Require("Sleeper").Transform.Position.Add(y: -.07f);
            AddSleepingChild(scene, game, appearance, pillow, yaw + 90);
        }
    }

    static void AddSleepingChild(DreamScene scene, DRTRSceneController game, Appearance appearance, Vector3 pillow, float yaw)
    {
        // The attach point is not a child of the bed, because the bedroom is inactive during a dream.
        game.beds.Add(scene.AddAttachPoint<AttachPoint>("Sleeping position", pillow, yaw));
        var child = scene.AddFigure<DRTR_Fig>(appearance, pillow, yaw);
        child.Object.AddFaceCollider();
        child.Require<Animator>().Controller = FigureControllers.InBed;
        game.kids.Add(child);
    }

    /// <summary>Adds the grandmother in her rocking chair.</summary>
    public static void AddGrandmother(DreamScene scene, DRTRSceneController game)
    {
        const float Yaw = 198;
        Vector3 seat = new(1.85f, .62f, 1.75f);
        scene.AddToy(Toy.RockingChair(), new(1.85f, 0, 1.9f), game.bedroom, scale: 1.05f).Transform.LocalEulerAngles = new(0, 18, 0);
        game.grandma = scene.AddFigure<DRTR_Fig>(Characters.Grandmother, seat, Yaw);
        game.grandma.SetDraggable(draggable: false);
        scene.AddAttachPoint<AttachPoint>("Grandmother's chair", seat, Yaw).attachedItem = game.grandma;
    }
}
