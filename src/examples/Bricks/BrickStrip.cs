using Mobbi;
using Toybox.Toys.Building;

namespace Toybox.Examples;

/// <summary>
/// A plate to build on, and a strip full of bricks above it: tap one and it falls, drag one down and it stays under the finger. The hose at the
/// end of the strip sucks everything away again.
/// </summary>
sealed class BrickStrip : Meadow
{
    /// <summary>Where people stand, and loose bricks fall.</summary>
    const float Front = -2.9f;

    const float StripHeight = 128, SlotWidth = 140, Margin = 105;

    static readonly (BrickShape Shape, Colour Colour)[] goods =
    [
        (BrickShape.Block(2), Palette.Poppy), (BrickShape.Block(4), Palette.Honey), (BrickShape.Round(), Palette.Sky),
        (BrickShape.Arch(), Palette.Leaf), (BrickShape.Block(3), Palette.Blossom), (BrickShape.Cone(), Palette.Ocean),
        (BrickShape.Block(2), Palette.Milk), (BrickShape.Block(2, 4), Palette.Plum),
    ];

    protected override void Furnish()
    {
        var eye = Find("Camera")!.Get<Camera>()!;
        eye.Transform.SetPose(new(0, 8.2f, -21.5f), Angle.Turn(10, 0, 0));
        // The strip would hide it.
        Find("Sun")!.IsActive = false;

        var building = Add<PlayBuilding>(name: "Building");
        building.aSource = building.With<SoundSource>();
        (building.clickAudioClip, building.unclickAudioClip) = (Sound.Clip("brick_click"), Sound.Clip("brick_unclick"));
        (building.vacuumLoop, building.suckInClips) = (Sound.Clip("sfx_ap_byos_brick_vacuum_loop"), [Sound.Clip("mobbi_pop"), Sound.Clip("pop_01")]);
        (building.shakeCurve, building.InvitationToPlayComplete) = (BrickCurves.Swing, true);

        var ground = Brick(BrickShape.Block(14, 1, deep: 4), Palette.Milk.Mix(Palette.Plum, .3f), default);
        (ground.Object.Name, ground.Interactable) = ("Base", false);
        building.AnchoredKiroBricks.Add(ground);
        Begin(building);

        building.humanBricks = [Add("Where loose bricks fall", new(-40, 0, Front)).With<OutlineHumanBrick>()];
        foreach (var (look, x, yaw) in new[] { (Folk.Leo, -7.4f, 150f), (Folk.Mei, 7.4f, 210) })
            building.onlookers.Add(Add(Toy.Person(look), new(x, 0, Front), yaw).With<Onlooker>());
        Add(Toy.Animal("dog"), new(9.6f, 0, .4f), 215);
        var flower = Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey));
        foreach (var (x, z) in new[] { (-9.6f, 1.5f), (-10.6f, -1), (11.4f, 3) }) Stand("Flower", flower, new(x, 0, z));
        Strip(eye, building);
    }

    static BuildingBrick<KiroBrick> Design(BrickShape shape, Colour colour) => new(shape, colour);

    KiroBrick Brick(BrickShape shape, Colour colour, Vector3 at) => Add(Design(shape, colour), at).Get<KiroBrick>()!;

    // Somebody has begun a gate.
    void Begin(PlayBuilding building)
    {
        foreach (var (shape, colour, x, layer) in new[]
        {
            (BrickShape.Block(2), Palette.Poppy, -4f, 1), (BrickShape.Round(), Palette.Honey, -4, 3), (BrickShape.Cone(), Palette.Ocean, -4, 5),
            (BrickShape.Block(2), Palette.Poppy, 4, 1),
        })
            building.AnchoredKiroBricks.Add(Brick(shape, colour, Grid.At(x, layer, 0)));
    }

    void Strip(Camera eye, PlayBuilding building)
    {
        var root = Add("Menu").With<UiRoot>(root => (root.Camera, root.ReferenceSize) = (eye, new(1280, 720)));
        var shelf = root.Rect.AddPanel("Shelf", Palette.Straw.Mix(Palette.Carrot, .25f), new(1330, StripHeight + 30), new(0, 24), new(.5f, 1));
        var content = shelf.Rect.Add("Bricks", new(goods.Length * SlotWidth + 2 * Margin, StripHeight), new(0, -20), new(0, .5f));
        var strip = shelf.Object.With<MultiEventMultiTouchScrollRect>(strip =>
            (strip.Content, strip.IsHorizontal, strip.IsVertical) = (content, true, false));
        shelf.Object.With<DragOutController>(controller => (controller.scrollRect, controller.menuWrapperRect) = (strip, shelf.Rect));
        var wobble = shelf.Object.With<WobbleController>(wobble =>
            (wobble.aSource, wobble.promptClip) = (building.aSource, Sound.Clip("brick_prompt")));
        for (int i = 0; i < goods.Length; i++) wobble.AddElement(Slot(content, i));
        shelf.Object.With<Greeting>();
        building.resetButton = root.Rect.AddRoundButton("Vacuum", hose, Palette.Poppy, 116, new(-26, -150), new(1, 1));
        building.resetButton.Clicked += building.Reset;
    }

    BrickUIElement Slot(UiRect content, int index)
    {
        var (shape, colour) = goods[index];
        var template = Add(Design(shape, colour), name: shape.Name);
        template.IsActive = false;

        var slot = content.Add($"{shape.Name} {index + 1}", new(SlotWidth - 8, StripHeight), new((index + .5f) * SlotWidth + Margin, 0), new(0, .5f));
        slot.Pivot = new(.5f);
        slot.With<UiImage>(image => image.Colour = Tint.Clear);
        // The largest ones have to fit, too.
        float scale = MathF.Min(112 / shape.Size.X, 74 / shape.Size.Y);
        var look = slot.Object.Child("Look", new(0, -shape.Size.Y * scale / 2 - 4, -90), new(-14, 24, 0), MathF.Min(scale, 52));
        look.With<ModelRenderer>(renderer => (renderer.Model, renderer.Colour, renderer.Role) = (shape.Model, colour, Role.Backdrop));

        var element = slot.Object.With<BrickUIElement>(element => element.brickPrefab = template);
        slot.Object.With<UiButton>(button => button.Clicked += element.OnTap);
        return element;
    }

    static readonly Picture hose = Picture.Svg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128" fill="none" stroke="#fff" stroke-linecap="round" stroke-linejoin="round">
        <path d="M40 100 H22 L31 78 H62 L71 100 Z" fill="#fff" stroke-width="8"/>
        <path d="M46 74 V52 Q46 24 74 24 T102 52 V62" stroke-width="15"/>
        <circle cx="102" cy="84" r="16" fill="#fff" stroke-width="6"/></svg>
        """, 128, 128);
}
