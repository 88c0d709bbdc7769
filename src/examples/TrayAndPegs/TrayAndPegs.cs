/*
 * Builds a castle scene in which bricks are carried from tray slots to pegs. Build calls Castle
 * before Tray, because Castle stores the left tower's peg in left and Tray starts stacking from
 * it. Each slot holds a sleeping template that is copied for a brick that is taken, and a taken
 * brick that lands makes the watchers jump. The watchers join their list after the tray is built,
 * which works because the handlers read the list only at a landing.
 */
namespace Toybox.Examples;

/// <summary>
/// A castle with three towers to build. Bricks are dragged out of a tray and dropped on pegs, with as many fingers as one has.
/// </summary>
sealed class TrayAndPegs : Scene
{
    const float CastleAt = .8f, TrayAt = -4.9f, GateHeight = 3 * Grid.Brick;

    static readonly Colour stone = Palette.Milk.Mix(Palette.Plum, .36f), wood = Palette.Straw.Mix(Palette.Cocoa, .25f);

    readonly List<Watcher> watchers = [];
    /// <summary>
    /// The uppermost peg of the left tower: null until Castle runs, then moved up by each brick
    /// that Tray stacks there.
    /// </summary>
    Peg? left;

    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8f, -22.4f), "Camera");
        eye.IsMain = true;
        eye.Transform.LocalAngles = new(10, 0, 0);
        Add<Stage>();
        this.Pave(8, -2, 3, (x, z, share) => x is -1 or 0
            && z <= 0 ? Palette.Straw.Mix(Palette.Honey, share * .12f) : Backdrops.Grass(share));
        this.RaiseHills();
        this.HangSky(new(13, 11.6f, 44), false, new(-15, 11, 40), new(-2, 12.2f, 42));
        Garden();

        Castle();
        Tray();
        Watch(Toy.Person(Folk.Queen), new(8.2f, 0, -1.2f), 205);
        Watch(Toy.Animal("dog"), new(-8f, 0, -1.6f), 150);
    }

    void Garden()
    {
        Model tree = Model.Of(b => b.RingTree(Palette.Pine, Palette.Leaf.Mix(Palette.Lime, .2f))),
            bush = Model.Of(b => b.Bush(Palette.Leaf)), flower = Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey));
        foreach (var (x, z, size) in new[] { (-12f, 8f, 1.15f), (-9.8f, 10f, .9f), (10.4f, 9.5f, 1f), (12.8f, 8f, 1.25f) })
            Add(Shape("Pine", tree), new(x, 0, z), scale: size);
        foreach (var (x, z, size) in new[] { (-7.4f, 5f, 1.1f), (7.6f, 5.4f, 1.2f), (6.2f, 6.4f, .9f) })
            Add(Shape("Bush", bush), new(x, 0, z), scale: size);
        foreach (var (x, z) in new[] { (-7.2f, 1.4f), (-11f, 2.6f), (7.1f, 1.8f), (11.3f, 2f), (-10.4f, -1.2f), (11f, -2.4f) })
            Add(Shape("Flower", flower), new(x, 0, z), x * 40);
    }

    // Two towers stand on the ground, the third one on the gate between them.
    void Castle()
    {
        Model foot = Model.Of(b => b.Brick(4, 4)), gate = Model.Of(b =>
        {
            // Runs twice, for -1 and 1, so that one arch stands half a pitch before the middle and
            // one half a pitch behind it.
            for (int row = -1; row <= 1; row += 2)
                using (b.At(0, 0, row * Grid.Pitch / 2)) b.Arch(6, GateHeight);
        });
        left = PegOn(Add(Shape("Left tower", foot, stone), new(-5 * Grid.Pitch, 0, CastleAt)), Grid.Brick);
        PegOn(Add(Shape("Right tower", foot, stone), new(5 * Grid.Pitch, 0, CastleAt)), Grid.Brick);
        PegOn(Add(Shape("Gate", gate, stone), new(0, 0, CastleAt)), GateHeight);
    }

    static Peg PegOn(SceneObject thing, float height) => thing.Child($"{thing.Name} peg", new(0, height, 0)).With<Peg>();

    void Tray()
    {
        Add(Shape("Tray", Model.Of(b => b.Block(new(13.4f, .34f, 2.5f), .14f)), wood), new(0, 0, TrayAt));
        Model round = Model.Of(b => b.RoundBrick(2)), roof = Model.Of(b => b.Cone());
        (Model, Colour)[] bricks =
            [(round, Palette.Poppy), (round, Palette.Honey), (round, Palette.Sky), (round, Palette.Blossom), (roof, Palette.Ocean)];
        for (int i = 0; i < bricks.Length; i++)
        {
            var (model, colour) = bricks[i];
            bool isRoof = model == roof;
            string name = isRoof ? "Roof" : $"Brick {i + 1}";

            var template = Add(Shape(name, model, colour));
            // Put to sleep before it gets its PegBrick; the copies are woken through isActive.
            template.IsActive = false;
            var brick = template.With<PegBrick>();
            // A roof gets no peg and so ends a tower. The peg has to be there before a copy is
            // made, since Stack looks for it in the copy.
            if (!isRoof) PegOn(template, Grid.Brick);

            // The five slots stand at -5.2, -2.6, 0, 2.6 and 5.2. The touch box is 2.5 wide, which
            // leaves .1 between neighbours.
            var place = Add($"{name} in the tray", new((i - 2) * 2.6f, .36f, TrayAt));
            place.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, .7f, 0), new(2.5f, 1.9f, 2.4f)));
            var slot = place.With<TraySlot>();
            slot.template = brick;
            slot.shown = Add(new Toy { Name = "Look", Model = model, Colour = colour, Solids = [] }, parent: place.Transform).Transform;
            // The handler is hung on each brick as it is taken. isRoof is declared inside the
            // loop, so each slot keeps its own value: three jumps for the roof, one for a brick.
            slot.Taken += taken => taken.Landed += _ =>
            {
                foreach (var watcher in watchers) watcher.Cheer(isRoof ? 3 : 1);
            };
            // Somebody has begun.
            if (i is 1 or 2) left = Stack(brick, slot, left!);
        }
    }

    /// <summary>
    /// Puts a woken copy on a peg and returns the copy's own peg for the next one. The second brick
    /// goes on the tower's foot and the third on the second. A template without a peg must not come
    /// here.
    /// </summary>
    static Peg Stack(PegBrick template, TraySlot home, Peg on)
    {
        var brick = template.Object.Copy(isActive: true).Get<PegBrick>()!;
        brick.home = home;
        brick.StandOn(on);
        return brick.Object.GetBelow<Peg>()!;
    }

    void Watch(Toy toy, Vector3 at, float yaw) => watchers.Add(Add(toy, at, yaw).With<Watcher>());

    static Toy Shape(string name, Model model, Colour? colour = null) =>
        new() { Name = name, Model = model, Colour = colour ?? Palette.Milk };
}
