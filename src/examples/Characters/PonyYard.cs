using Mobbi;

namespace Toybox.Examples;

/// <summary>
/// The older, rounder people and their animals: they are carried, walk, ride, sit, wave and hold things. A rabbit hops about by itself, and
/// a puddle bubbles.
/// </summary>
sealed class PonyYard : Meadow
{
    /// <summary>Everybody is carried in one plane, before the benches.</summary>
    const float Front = -1.5f;

    readonly List<BaseSnapPeg> seats = [];

    protected override Colour Ground(int x, int z, float share) => z is -1 or 0 ? Backdrops.Sand(share) : base.Ground(x, z, share);

    protected override void Furnish()
    {
        var ground = Add<WalkArea>();
        (ground.Outline, ground.Margin) = ([new(-12, -4), new(12, -4), new(12, 6), new(-12, 6)], .5f);

        Add(Toy.Barn(), new(-8.4f, 0, 9.6f), 16, .8f);
        Bench(new(-7.6f, 0, 1.6f));
        Bench(new(3.4f, 0, 1.6f));
        Pony();
        People();
        Stall();
        Rabbit();
        Puddle();
    }

    void Bench(Vector3 at)
    {
        var bench = Add(Toy.Bench(), at);
        foreach (var mark in bench.GetAllBelow<SpotMark>(inactive: true))
            seats.Add(mark.With<BaseSnapPeg>(seat => seat.IsSitPegForHuman = true));
    }

    void Pony()
    {
        var horse = Add(Toy.Animal("horse"), new(-2.4f, 0, Front), 90, 1.35f, name: "Pony");
        var saddle = horse.GetBelow<SpotMark>(inactive: true)!.With<BaseSnapPeg>();
        (saddle.IsSitPegForHuman, saddle.IsMountPegForHuman) = (true, true);
        seats.Add(saddle);
        Live<Pony>(horse, static _ => { });
        Live<Pony>(Add(Toy.Animal("dog"), new(11, 0, Front), 200, name: "Dog"), dog => dog.reach = 10);
    }

    void People()
    {
        (string, Look, float)[] people = [("Amara", Folk.Amara, -9.6f), ("Grandfather", Folk.Grandfather, -5.4f), ("Mei", Folk.Mei, 2)];
        foreach (var (name, look, x) in people)
            Live<Rider>(Add(Toy.RoundPerson(look), new(x, 0, Front), 165, name: name), rider => rider.AddSnapPegs(seats));
    }

    void Stall()
    {
        var kiosk = Add(Toy.Kiosk(), new(8.2f, 0, 5.6f), -10);
        var keeper = Add(Toy.RoundPerson(Folk.Cook), new(6, 0, 2.4f), 180, name: "Stallholder");
        keeper.With<Walker>();
        var cook = Live<Stallholder>(keeper, cook =>
        {
            (cook.dragZPos, cook.itemHoldParent) = (Front, keeper.Find(Hold.BothHands)!.Transform);
            cook.snapRefTransform = keeper.Child("Chest", new(0, 1.1f, 0)).Transform;
            cook.AddSnapPegs(seats);
        });
        foreach (var (x, z, yaw) in new[] { (-1f, 4.4f, 150f), (7.6f, 3f, 200f), (1f, 3.8f, 180f) })
            cook.stations.Add(Add("Station", new(x, 0, z))
                .With<Station>(station => station.FloorMark = station.Object.Child("Floor mark", default, new(0, yaw, 0)).Transform));
        kiosk.With<Obstacle>(obstacle => obstacle.Size = new(3.6f, 2.4f));
        Pots(cook);
    }

    void Pots(Stallholder cook)
    {
        BaseSnapPeg[] pegs = [.. new[] { 7.3f, 9.1f }.Select(
            x => Add(Toy.Stump(), new(x, 0, Front), x * 40).Child("Peg", new(0, .84f, 0)).With<BaseSnapPeg>())];
        foreach (var (name, peg, colour) in new[] { ("Red pot", pegs[0], Palette.Poppy), ("Blue pot", pegs[1], Palette.Ocean) })
        {
            var thing = Add(Toy.PottedPlant(colour), peg.Transform.Position, scale: .88f, name: name);
            var pot = thing.With<FlowerPot>();
            pot.SnapHole = thing.Child("Hole").With<BaseSnapHole>();
            pot.HoldInHandsRef = thing.Child("Grip", new(0, .95f, .1f), new(0, 180, 0)).Transform;
            (peg.AttachedItem, pot.SnapHole.AttachedPeg) = (pot, peg);
            var item = thing.With<DraggableItem>();
            (item.snapPegs, item.snapHole, item.snappableItem, item.snappingDistance) = ([.. pegs], pot.SnapHole, pot, .13f);
            (item.draggingPlane, item.snapToCharacters) = (new(0, 0, Front), [cook]);
            item.onDragBegin += _ => pot.Lift();
            item.onDragUpdate += (position, rotation, _) => pot.Move(position, rotation);
            item.onDragEnd += _ => pot.Drop();
            item.onAttachedToPeg += _ => pot.ClickOn();
            item.onTap += _ => pot.Wobble();
        }
    }

    void Rabbit()
    {
        var garden = Add("Rabbit's line", new(-1, 0, 5.4f));
        var rabbit = Add(Toy.Animal("rabbit"), parent: garden.Transform, name: "Rabbit");
        var animator = rabbit.Get<Animator>()!;
        animator.Controller = AnimalMoves.Rabbit;
        var hopper = garden.With<Seasonal_3DRabbit>();
        (hopper.rabbit, hopper.rabbitAnimator, hopper.hoppingRange) = (rabbit.Transform, animator, new(5, 2));
        hopper.meshVarriables.bodyMeshRenderer = rabbit.Get<PuppetRenderer>();
        hopper.audioVarriables.aSource = garden.With<SoundSource>();
        (hopper.audioVarriables.hopClip, hopper.audioVarriables.eatingClip) = (Sound.Clip("rabbit_hop"), Sound.Clip("rabbit_munch"));
        rabbit.With<MobbiTouchInput>().OnTouch += (_, _, type) =>
        {
            if (type == MobbiTouchInputType.Tap) hopper.OnPointerClick();
        };
    }

    void Puddle()
    {
        var puddle = Add(Toy.Pond(2.6f, 1.2f), new(-.6f, 0, -3.1f), name: "Puddle");
        puddle.With<PuddleBubble>();
        var bubble = Add("Bubble");
        bubble.IsActive = false;
        var skin = Add("Skin", parent: bubble.Transform);
        skin.With<SpriteRenderer>(sprite => (sprite.Picture, sprite.Size, sprite.FacesCamera) = (Bits.Bubble, new(2.2f), true));
        bubble.With<BallCollider>(ball => ball.Radius = 1.3f);
        bubble.With<BathTimePoppableBubble>(made =>
        {
            (made.bubbleDisplay, made.tapCollider) = (skin, bubble.Get<Collider>());
            made.anim = skin.With<Animator>(animator => animator.Controller = BubbleMoves.Bubble);
            (made.emissionRange, made.finalScaleMultiplier, made.floatUpDistance) = (.9f, (.2f, .45f), (4, 8));
        });
        var controller = Add<PuddleBubbleController>(new(-.6f, .2f, -3.1f), "Bubbles");
        controller.bubbleEmmiter = controller.Object.With<GameObjectParticleBurstEmitter>(emitter => emitter.particlePrefab = bubble);
        controller.aSourceOneShot = controller.Object.With<SoundSource>();
        (controller.bubbleSpawn, controller.bubblePop) = (Sound.Clip("water_bubbles"), Sound.Clip("bubble_pop"));
    }

    static T Live<T>(SceneObject toy, Action<T> set) where T : Animal, new() => toy.WithLife<T>(one =>
    {
        (one.brickClickAudio, one.brickUnclickAudio) = (Sound.Clip("seat_click"), Sound.Clip("seat_unclick"));
        set(one);
    });
}
