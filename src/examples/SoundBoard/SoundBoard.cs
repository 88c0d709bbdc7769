/*
 * Builds the whole scene in one pass of Build: camera, stage, ground and trees first, then the
 * podium, the music box, the five musicians and the row of buttons. Jukebox has to come before
 * Musician, because each musician is handed the box and adds itself to the box's band list.
 * MusicBox then pairs that list with the parts of its score by index. The buttons know nothing of
 * the box; each wires up its own SoundButton.
 */
namespace Toybox.Examples;

/// <summary>A band on a stage with a music box behind it, and in front a row of buttons that moo, bark and quack.</summary>
sealed class SoundBoard : Scene
{
    static readonly (string Species, string Sound, Colour Colour, float Size)[] buttons =
    [
        ("cow", "cow_call", Palette.Poppy, .62f), ("duck", "duck_quack", Palette.Honey, 1f), ("dog", "dog_bark", Palette.Leaf, .74f),
        ("cat", "cat_meow", Palette.Sky, .9f), ("sheep", "sheep_baa", Palette.Plum, .74f), ("pig", "pig_snort", Palette.Blossom, .78f),
        ("chicken", "chicken_cluck", Palette.Carrot, 1f),
    ];

    /// <summary>
    /// The index here is the part of the score that the animal plays and also picks its place on
    /// the podium, so a new order changes both.
    /// </summary>
    static readonly (string Species, Colour Colour, float Size)[] band =
    [
        ("fox", Palette.Honey, .95f), ("monkey", Palette.Sky, 1.05f), ("panda", Palette.Blossom, 1), ("bear", Palette.Lime, 1),
        ("rabbit", Palette.Carrot, 1.25f),
    ];

    /// <summary>
    /// Height of the podium's boards. The music box and the stands are placed at it too, so they
    /// move together.
    /// </summary>
    const float Floor = 1.28f;

    /// <summary>
    /// Made once and shared by all the buttons; the cap's colour comes from its Toy. Points are
    /// distance from the axis and height, so the dome (1.02) fits within the rim's outer wall
    /// (1.22).
    /// </summary>
    readonly Model rim = Model.Of(b => b.Turn(36, .1f, new(0, 0), new(1.28f, 0), new(1.22f, .42f), new(.9f, .42f))),
        dome = Model.Of(b => b.Turn(36, .16f, new(0, 0), new(1.02f, 0), new(1.02f, .66f), new(.7f, .8f), new(0, .82f)));

    protected override void Build()
    {
        // The viewer stands at negative z, so a smaller z is nearer: buttons at about -4.7, podium
        // around 2.6, trees from 7.6 on.
        var eye = Add<Camera>(new(0, 8f, -22.4f), "Camera");
        eye.IsMain = true;
        eye.Transform.LocalAngles = new(10, 0, 0);
        Add<Stage>().Mood = Moods.Dusk with
        {
            Lamps = [new(new(0, 5, 1), 11, new(.9f, .6f, .34f)), new(new(0, 3.4f, -6), 10, new(.5f, .38f, .26f))],
        };
        this.Pave(5, -2, 3, (x, z, share) => Backdrops.Grass(share));
        this.RaiseHills();
        this.HangSky(new(13, 11.6f, 44), true, new(-15, 11, 40), new(-2, 12.2f, 42));

        var tree = Model.Of(b => b.RingTree(Palette.Pine, Palette.Leaf));
        foreach (var (x, z, size) in new[] { (-12.6f, 8f, 1.2f), (-10.6f, 10.4f, .9f), (11f, 10f, .95f), (13f, 7.6f, 1.25f) })
            Add(new Toy { Name = "Pine", Model = tree }, new(x, 0, z), scale: size);

        Podium();
        var box = Jukebox();
        for (int i = 0; i < band.Length; i++) Musician(box, i);
        for (int i = 0; i < buttons.Length; i++) Button(i);
    }

    void Podium()
    {
        var boards = Palette.Straw.Mix(Palette.Cocoa, .3f);
        // The outermost stands reach 6.2 + 1.35 = 7.55 to the side, just within the block's half
        // width of 7.7.
        this.Paint("Podium", Model.Of(b =>
        {
            b.Paint = boards.Mix(Palette.Cocoa, .35f);
            b.Block(new(15.4f, .8f, 6.4f), .2f);
            using (b.At(0, Floor, 0)) b.Boards(15, 6, boards);
        }), new(0, 0, 2.6f));
        var bulbs = Lights.Sagging(new(-8.6f, 9.2f, 4.8f), new(8.6f, 9.2f, 4.8f), 1f, 17);
        this.Paint("Lights", Model.Of(b =>
        {
            b.FairyLights(bulbs, Palette.Honey, Palette.Poppy, Palette.Sky, Palette.Lime);
            b.Paint = Palette.Cocoa;
            // The poles share x and z with the ends of the string and rise to 9.3, a little above
            // its 9.2.
            foreach (float x in stackalloc[] { -8.6f, 8.6f }) b.Tube(.14f, 8, new(x, 0, 4.8f), new(x, 9.3f, 4.8f));
        }), default);
    }

    MusicBox Jukebox()
    {
        const float Half = 2.1f, Spring = 3.1f;
        // Gives the box's front outline, drawn in by less on all sides: two lower corners, then 13
        // points 15 degrees apart over a half circle. With less = .32 the corners are at x = -1.78
        // and 1.78, and the top is at 3.1 + 1.78 = 4.88.
        Vector2[] Arch(float less) => [new(-Half + less, less), new(Half - less, less), .. Enumerable.Range(0, 13)
            .Select(i => new Vector2(0, Spring) + (Half - less) * Angle.Way(i * 15f))];
        var body = Model.Of(b =>
        {
            b.Paint = Palette.Poppy.Shine(.6f);
            b.Cutout(b.Closed(.1f, Arch(0)), 1.7f, .2f);
            b.Paint = Palette.Honey.Mix(Palette.Milk, .3f).Lit(.9f);
            // Each smaller arch moves .12 nearer the viewer at the same thickness, so that it
            // stands out from the one behind instead of vanishing inside it.
            using (b.At(0, 0, -.12f)) b.Cutout(b.Closed(.1f, Arch(.32f)), 1.7f, .12f);
            b.Paint = Palette.Ocean.Mix(Palette.Night, .4f).Shine(.4f);
            using (b.At(0, 0, -.24f)) b.Cutout(b.Closed(.1f, Arch(.62f)), 1.7f, .1f);
            // A grille to sing through.
            b.Paint = Palette.Honey.Shine(.5f);
            for (int i = -3; i <= 3; i++) b.Tube(.09f, 6, new(i * .34f, .95f, -1.14f), new(i * .34f, 1.75f, -1.14f));
        });
        var disc = Model.Of(b =>
        {
            b.Paint = Palette.Night.Shine(.7f);
            b.Cutout(Outline.Circle(default, 1.15f, b.Steps(36, 16)), .2f, .06f);
            b.Paint = Palette.Blossom;
            using (b.At(0, 0, -.04f)) b.Cutout(Outline.Circle(default, .46f, b.Steps(24, 12)), .2f, .04f);
            b.Paint = Palette.Milk;
            // This ball sits off the middle, and it alone shows that the record turns; the rest
            // looks the same at any angle.
            b.Ball(new(.26f, 0, -.15f), .09f, 3);
            b.Ball(new(0, 0, -.15f), .07f, 3);
        });
        var box = Add(new Toy { Name = "Music box", Model = body }, new(0, Floor, 4.6f), scale: 1.22f).With<MusicBox>();
        // Each name serves both to look up the score and to build the sound's name,
        // "mus_farm_loop" for "farm". The first is played at the start, and taps follow this order
        // round.
        box.tunes =
        [
            "camping", "farm", "race", "spring", "disco", "rescue", "building", "train", "flight", "sea", "space", "pizza", "doctor",
            "winter", "bedtime",
        ];
        // As a child of the box it is placed in the box's scaled space: 3.35 * 1.22 is about 4.09
        // above the floor. MusicBox turns it in each update, so it must be set.
        box.record = Add(new Toy { Name = "Record", Model = disc, Solids = [] }, new(0, 3.35f, -1.2f), parent: box.Transform).Transform;
        return box;
    }

    void Musician(MusicBox box, int part)
    {
        var (species, colour, size) = band[part];
        // Two to the left of the box, two to its right, and the leader in front.
        var (x, z) = part switch { 0 => (0f, .9f), 1 => (-3.5f, 1.6f), 2 => (3.5f, 1.6f), 3 => (-6.2f, 2.6f), _ => (6.2f, 2.6f) };
        var stand = Model.Of(b => b.Turn(32, .1f, new(0, 0), new(1.35f, 0), new(1.2f, .36f), new(0, .36f)));
        var place = Add(new Toy { Name = "Stand", Model = stand, Colour = colour, Solids = [] }, new(x, Floor, z));
        // Lifts the animal by .36, the height of the stand.
        var top = place.Child("On top", new(0, .36f, 0)).Transform;
        var player = Add(Toy.Animal(species), yaw: 180 - 5 * x, scale: size, parent: top).With<BandPlayer>();
        (player.box, player.offset) = (box, part % 2 * .5f);
        // Build calls this with rising parts, so the place in the list equals the part, as
        // MusicBox.Arrange needs.
        box.band.Add(player);
    }

    void Button(int index)
    {
        var (species, sound, colour, size) = buttons[index];
        // Centres the row: seven buttons run from -8.25 to 8.25. The square term bends it, so the
        // outer ones stand about 1.5 farther back than the middle one.
        float x = (index - (buttons.Length - 1) / 2f) * 2.75f;
        var foot = Add($"{species} button", new(x, 0, -4.7f + .022f * x * x));
        // Sits on the foot, which stays put while the cap goes down. Its width of 2.6 is less than
        // the spacing of 2.75, so neighbours don't overlap.
        foot.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, 1.1f, 0), new(2.6f, 2.8f, 2.6f)));
        Add(new Toy { Name = "Rim", Model = rim, Solids = [] }, parent: foot.Transform);
        var cap = Add(new Toy { Name = "Cap", Model = dome, Colour = colour, Solids = [] }, parent: foot.Transform).Transform;
        // SoundButton sets the friend's resting local height to 0, so the .8 up to the cap's top
        // is kept in an empty child. Hung straight on the cap, the friend would sink into the dome
        // at the first press.
        var friend = Add(Toy.Animal(species), yaw: 180 - 4 * x, scale: size, parent: cap.Object.Child("On top", new(0, .8f, 0)).Transform);
        foot.With<SoundButton>(button => (button.sound, button.cap, button.friend) = (sound, cap, friend.Transform));
    }
}
