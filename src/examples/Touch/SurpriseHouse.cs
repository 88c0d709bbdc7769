using Mobbi;
using Mobbi.Paths;
using Toybox.Toys.Motion;

namespace Toybox.Examples;

/// <summary>
/// A house full of friends who hide stars behind their shutters. In the yard there are things to carry, to spin, to pop and to chase, and a
/// box to dress up in.
/// </summary>
sealed partial class SurpriseHouse : SubScene
{
    /// <summary>How tall friends may be who stand behind a shutter.</summary>
    const float Headroom = 1.6f;

    static readonly Vector3 house = new(0, 0, 5.4f);

    static readonly (string Name, Gap Gap, string Friend, string Voice, Colour Colour)[] openings =
    [
        ("Upper left shutter", new(1, 4, 3, 2), "cat", "cat_meow", Palette.Leaf),
        ("Upper middle shutter", new(5, 4, 3, 2), "owl", "owl_hoot", Palette.Poppy),
        ("Upper right shutter", new(9, 4, 3, 2), "squirrel", "vo_character_laugh", Palette.Ocean),
        ("Lower left shutter", new(1, 1, 3, 2), "penguin", "penguin_call", Palette.Honey),
        ("Front door", new(5, 0, 3, 3), "dog", "dog_bark", Palette.Plum),
        ("Lower right shutter", new(9, 1, 3, 2), "rabbit", "vo_character_gasp", Palette.Carrot),
    ];

    SurpriseGame game = null!;

    protected override void Build()
    {
        game = AddController<SurpriseGame>();
        Surroundings();
        House();
        Row();
        Cabin();
        Carrying();
        Rings();
        Bubbles();
        Chicks();
        Bee();
    }

    void Surroundings()
    {
        this.Pave(8, -2, 3, (x, z, share) =>
            x is -1 or 0 && z <= 1 ? Palette.Straw.Mix(Palette.Honey, .1f + share * .1f) : Backdrops.Grass(share));
        this.RaiseHills();
        this.HangSky(new(-21.5f, 14, 44), false, new(17, 12.6f, 40), new(-12, 11, 42));
        Add(Toy.AppleTree(), new(10.8f, 0, 8.4f), scale: 1.1f);
        Add(Toy.Fir(), new(-13.4f, 0, 9.4f));
        Add(Toy.Fir(), new(-11.2f, 0, 11), scale: .8f);
        Add(Toy.Fir(), new(14.6f, 0, 9.6f), scale: .9f);
        foreach (var (x, z) in new[] { (-6.6f, 5.2f), (6.6f, 5.2f), (7.9f, 6.2f) }) Add(Toy.Bush(), new(x, 0, z), x * 40);
        foreach (var (x, z, colour) in new[]
        {
            (-4.4f, 3.9f, Palette.Blossom), (-2.6f, 4f, Palette.Milk), (2.7f, 4f, Palette.Milk), (4.3f, 3.9f, Palette.Blossom),
            (12.4f, 2f, Palette.Milk),
        })
            Add(Toy.Flower(colour), new(x, 0, z), x * 30);
    }

    void House()
    {
        Gap[] gaps = [.. openings.Select(opening => opening.Gap)];
        var front = Model.Of(b => b.SurpriseHouse(Palette.Sky.Mix(Palette.Milk, .25f), Palette.Milk, Palette.Poppy, gaps));
        Add(new Toy { Name = "House", Model = front, Role = Role.Wall, Solids = [] }, house);
        foreach (var (name, gap, friend, voice, colour) in openings)
        {
            var hole = house + new Vector3((gap.Left + gap.Wide / 2f) * Grid.Pitch - HouseShapes.Half, gap.Low * Grid.Brick, 0);
            float hinge = hole.X > .1f ? 1 : -1;
            var toy = Toy.AnimalFigure(friend);
            var roommate = Add(toy, hole + new Vector3(-.25f * hinge, .03f, 1.2f), 180 - 8 * hinge, Headroom / toy.Puppet!.AtRest.High.Y)
                .With<Roommate>(mate => mate.voice = voice);
            // In the corner that no lid hides, neither its own nor the next one.
            var place = Add($"Place behind {name}", hole + new Vector3(.55f * hinge, .13f, .25f), new(0, 8 * hinge, 0), .6f).Transform;
            game.places.Add((Lid(name, gap, colour, hole, hinge, roommate), place));
        }
        for (int i = 0; i < 3; i++)
        {
            var star = Add(Toy.Star(), name: $"Star {i + 1}");
            // It glows in its dark corner.
            star.Get<ModelRenderer>()!.Values.Set(Surface.ColourAmount, 1.7f);
            Add(Spray.Sparkles, new(0, 1, -.3f), parent: star.Transform).Get<ParticleSystem>()!.Rate = 6;
            // Small fingers aim roughly.
            star.With<BallCollider>(ball => (ball.Centre, ball.Radius) = (new(0, 1, -.3f), 1.35f));
            game.stars.Add(star.With<HiddenStar>());
        }
        Smoke();
    }

    // It curls.
    void Smoke()
    {
        var smoke = Add("Smoke", house + new Vector3(3.1f, HouseShapes.Eaves + 3.3f, 1.6f));
        smoke.With<WayPath>(path => (path.modes, path.points) = (new WayPath.PathControlPointMode[3],
            [default, new(0, .9f, 0), new(1.4f, .1f, 0), new(2.2f, .6f, 0), new(3, 1.1f, 0), new(3.6f, .3f, 0), new(4.8f, 1, 0)]));
        smoke.With<ParticleSystem>(system =>
        {
            Spray.Smoke.Set(system);
            (system.Lifetime, system.Size, system.Prewarms, system.Most) = (5, 1.25f, true, 30);
        });
        smoke.With<WayPathParticleSystem>(stream => (stream.emissionRate, stream.pathWidth) = (2.2f, .15f));
    }

    // Hangs on the side that is farther from the middle.
    TappableWindowOrDoor Lid(string name, Gap gap, Colour colour, Vector3 hole, float hinge, Roommate roommate)
    {
        var frame = Add(name, hole + new Vector3(hinge * (gap.Wide * Grid.Pitch / 2 + .05f), -.05f, -Grid.Pitch / 2 - .12f));
        var leaf = frame.Child("Leaf").Transform;
        var board = Add(new Toy { Name = "Board", Model = Model.Of(b => b.Shutter(gap.Wide, gap.High, colour)) }, parent: leaf);
        // Made to hang on the left.
        if (hinge > 0) board.Transform.LocalPosition = new(-gap.Wide * Grid.Pitch - .1f, 0, 0);
        var lid = frame.With<TappableWindowOrDoor>(lid =>
            (lid.swingingTransform, lid.openRotation, lid.autoCloseTime) = (leaf, new(0, -hinge * 112, 0), 9));
        lid.OnOpen += () => Sound.Play("sfx_default_door_open", leaf);
        lid.OnOpen += roommate.Greet;
        lid.OnFullyClose += () => Sound.Play("sfx_default_door_close", leaf);
        return lid;
    }
}
