using Mobbi;
using Mobbi.Tottle;
using Toybox.Toys.Building;

namespace Toybox.Examples;

/// <summary>
/// A plate to build on, and a strip full of bricks above it: tap one and it falls, drag one down and it stays under the finger. Two friends
/// like to stand on what is built. The hose at the end of the strip sucks everything away again.
/// </summary>
sealed class BrickStrip : Meadow
{
    /// <summary>Where people stand, and where loose bricks fall before them.</summary>
    const float Front = -2.9f, Loose = -4.2f;

    static readonly BrickOffer[] offers =
    [
        new(BrickShape.Block(2), [Palette.Poppy, Palette.Milk]), new(BrickShape.Block(4), [Palette.Honey, Palette.Lime]),
        new(BrickShape.Round(), [Palette.Sky, Palette.Blossom]), new(BrickShape.Arch(), [Palette.Leaf, Palette.Carrot]),
        new(BrickShape.Block(3), [Palette.Blossom, Palette.Ocean]), new(BrickShape.Cone(), [Palette.Ocean, Palette.Poppy]),
        new(BrickShape.Block(2, 4), [Palette.Plum, Palette.Honey]),
    ];

    protected override void Furnish()
    {
        var eye = Find("Camera")!.Get<Camera>()!;
        eye.Transform.SetPose(new(0, 8.2f, -21.5f), Angle.Turn(10, 0, 0));
        // The strip would hide it.
        Find("Sun")!.IsActive = false;

        var building = Add<BrickBuilding>(name: "Building");
        building.aSource = building.With<SoundSource>();
        (building.clickAudioClip, building.unclickAudioClip) = (Sound.Clip("brick_click"), Sound.Clip("brick_unclick"));
        (building.vacuumLoop, building.suckInClips) =
            (Sound.Clip("sfx_ap_byos_brick_vacuum_loop"), [Sound.Clip("mobbi_pop"), Sound.Clip("pop_01")]);
        (building.shakeCurve, building.InvitationToPlayComplete, building.looseDepth) = (BrickCurves.Swing, true, Loose);

        var ground = Brick(BrickShape.Block(14, 1, deep: 4), Palette.Milk.Mix(Palette.Plum, .3f));
        (ground.Object.Name, ground.isBase) = ("Base", true);
        building.AnchoredKiroBricks.Add(ground);
        // Somebody has begun a gate.
        foreach (var (shape, colour, x, layer) in new[]
        {
            (BrickShape.Block(2), Palette.Poppy, -4f, 1), (BrickShape.Round(), Palette.Honey, -4, 3),
                (BrickShape.Cone(), Palette.Ocean, -4, 5),
            (BrickShape.Block(2), Palette.Poppy, 4, 1),
        })
        {
            var brick = Brick(shape, colour);
            brick.Transform.Position = Grid.At(x, layer, 0);
            building.AnchoredKiroBricks.Add(brick);
        }

        foreach (var (look, x) in new[] { (Folk.Leo, -7.4f), (Folk.Mei, 7.4f) })
            Add(Toy.Person(look), new(x, 0, Front), 180).WithFigure<MobbiTottle>().With<BrickGuest>();
        Add(Toy.Animal("dog"), new(9.6f, 0, .4f), 215);
        var flower = Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey));
        foreach (var (x, z) in new[] { (-9.6f, 1.5f), (-10.6f, -1), (11.4f, 3) }) Stand("Flower", flower, new(x, 0, z));

        var canvas = Add("Canvas").With<UiRoot>(root => (root.Camera, root.ReferenceSize) = (eye, new(1280, 720)));
        var menu = new BrickMenu(canvas.Rect, Brick);
        var wobble = menu.AddStrip<AlternatingColorBrickUIElement, DragOutController>(offers).With<WobbleController>();
        (wobble.brickUIElements, wobble.aSource, wobble.promptClip) = (menu.Buttons, building.aSource, Sound.Clip("brick_prompt"));
        wobble.CallAfter(1, wobble.OnTransitionComplete);
        menu.AddVacuum(building, new(-26, -150), Palette.Poppy).Clicked += building.Reset;
    }

    KiroBrick Brick(BrickShape shape, Colour colour)
    {
        var brick = Add(new BuildingBrick<KiroBrick>(shape, colour)).Get<KiroBrick>()!;
        shape.AddPlaces(brick);
        return brick;
    }
}
