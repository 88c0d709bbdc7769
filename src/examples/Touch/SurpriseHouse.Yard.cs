using Mobbi;
using Mobbi.Paths;

namespace Toybox.Examples;

sealed partial class SurpriseHouse
{
    static readonly (string Name, Look Look)[] leo =
    [
        ("Leo", Folk.Leo),
        ("Leo the pirate", Folk.Leo with
        {
            Hat = Hat.Pirate, HatColour = Palette.Night, Garment = Garment.Striped, Cloth = Palette.Milk, Trim = Palette.Poppy,
            Trousers = Palette.Cocoa,
        }),
        ("Leo the wizard", Folk.Leo with
        {
            Hat = Hat.Wizard, HatColour = Palette.Plum, Garment = Garment.Dress, Cloth = Palette.Plum, Trim = Palette.Honey,
            Badge = Badge.Star,
        }),
        ("Leo the fire fighter", Folk.Leo with
        {
            Hat = Hat.Fire, HatColour = Palette.Poppy, Garment = Garment.Vest, Cloth = Palette.Night, Trim = Palette.Honey,
            Trousers = Palette.Night,
        }),
        ("Leo the king", Folk.Leo with
        {
            Hat = Hat.Crown, HatColour = Palette.Honey, Garment = Garment.Dress, Cloth = Palette.Poppy, Trim = Palette.Honey,
            Badge = Badge.Medal,
        }),
    ];

    void Cabin()
    {
        var cabin = Add(new Toy
        {
            Name = "Dressing cabin", Model = Model.Of(b => b.Cabin(Palette.Blossom, Palette.Milk, Palette.Plum)), Role = Role.Wall,
            Solids = [Solid.Box(new(3.5f, 5.6f, 2.8f), new(0, 2.8f, 0))],
        }, new(-9.2f, 0, 4.2f), -14);
        var door = cabin.Child("Door", new(-1.15f, .1f, -1.58f)).Transform;
        Add(new Toy { Name = "Leaf", Model = Model.Of(b => b.CabinDoor(Palette.Lagoon)) }, parent: door);
        var station = cabin.With<DressingCabin>();
        (station.doorTransform, station.fullyOpenAngles) = (door, new(0, 105, 0));
        station.FloorMark = cabin.Child("Floor mark", new(1.3f, 0, -3.8f), new(0, 190, 0)).Transform;
        station.inside = cabin.Child("Inside", new(0, .1f, -.1f), new(0, 180, 0)).Transform;
        station.magic = Add(Spray.Stars, new(0, 4.6f, -1.4f), parent: cabin.Transform).Get<ParticleSystem>();
        station.audioSourceAsset = cabin.With<AudioSourceAsset>();
        station.audioSourceAsset.Assets =
        [
            new() { AudioID = station.openSxfID, AudioClips = [Sound.Clip("sfx_default_door_open")] },
            new() { AudioID = station.closeSfxID, AudioClips = [Sound.Clip("sfx_default_door_close")] },
        ];
        foreach (var (name, look) in leo)
        {
            var child = Add(Toy.RoundPerson(look), new(-6.2f, 0, 1), 170, name: name);
            child.IsActive = station.costumes.Count == 0;
            child.With<Walker>();
            station.costumes.Add(child.WithLife<Visitor>(visitor => visitor.cabin = station));
        }
    }

    void Carrying()
    {
        const float Plane = -1.6f;
        var gardener = Add(Toy.Person(Folk.Amara), new(9.5f, 0, .2f), 200, name: "Amara").With<Gardener>();
        gardener.ItemHoldParent = gardener.Object.Find(Hold.BothHands)!.Transform;
        gardener.SnapRefTransform = gardener.Object.Child("Chest", new(0, 1.2f, 0)).Transform;
        BaseSnapPeg[] pegs = [.. new[] { 3.9f, 6.4f }.Select((x, i) =>
            Add(Toy.Stump(), new(x, 0, Plane), x * 50, name: $"Stump {i + 1}").Child("Peg", new(0, .84f, 0)).With<BaseSnapPeg>())];
        foreach (var (name, peg, colour) in new[] { ("Red pot", pegs[0], Palette.Poppy), ("Blue pot", pegs[1], Palette.Ocean) })
        {
            var thing = Add(Toy.PottedPlant(colour), peg.Transform.Position, scale: .88f, name: name);
            var pot = thing.With<FlowerPot>();
            pot.SnapHole = thing.Child("Hole").With<BaseSnapHole>();
            pot.HoldInHandsRef = thing.Child("Grip", new(0, .95f, .1f), new(0, 180, 0)).Transform;
            (peg.AttachedItem, pot.SnapHole.AttachedPeg) = (pot, peg);
            var item = thing.With<DraggableItem>();
            (item.snapPegs, item.snapHole, item.snappableItem, item.snappingDistance) = ([.. pegs], pot.SnapHole, pot, .13f);
            (item.draggingPlane, item.snapToCharacters) = (new(0, 0, Plane), [gardener]);
            item.onDragBegin += _ => pot.Lift();
            item.onDragUpdate += (position, rotation, _) => pot.Move(position, rotation);
            item.onDragEnd += _ => pot.Drop();
            item.onAttachedToPeg += _ => pot.ClickOn();
            item.onTap += _ => pot.Wobble();
        }
    }

    void Rings()
    {
        var tower = Add("Ring tower", new(-9.3f, 0, -2.8f));
        tower.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, 1.5f, 0), new(3, 3, 3)));
        Colour[] colours = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Leaf, Palette.Ocean];
        for (int i = 0; i < colours.Length; i++)
        {
            var (radius, colour, knobs) = (1.3f - .2f * i, colours[i], colours[(i + 2) % colours.Length]);
            var ring = new Toy { Name = $"Ring {i + 1}", Model = Model.Of(b => b.KnobbedRing(radius, colour, knobs)), Solids = [] };
            Add(ring, new(0, .53f * i, 0), i * 25, parent: tower.Transform);
        }
        var source = tower.With<SoundSource>();
        tower.With<SceneObjectClickSpin>(spin =>
            (spin.aSource, spin.aClip) = (source, [.. Enumerable.Range(1, 4).Select(i => Sound.Clip($"xylophone_note_0{i}"))]));
    }

    void Bubbles()
    {
        var bucket = Add(Toy.Bucket(Palette.Lagoon), new(-3.6f, 0, -3.2f), 20, 1.05f, name: "Bubble bucket").With<BubbleBucket>();
        bucket.mouth = Add("Bubbles", new(-3.6f, 1.3f, -3.2f)).Transform;
        var bubble = bucket.bubble = Add("Bubble");
        bubble.IsActive = false;
        var skin = Add("Skin", parent: bubble.Transform);
        skin.With<SpriteRenderer>(sprite => (sprite.Picture, sprite.Size, sprite.FacesCamera) = (Bits.Bubble, new(2.2f), true));
        var drops = Add(Spray.Splash, parent: bubble.Transform, name: "Drops");
        drops.IsActive = false;
        drops.With<Plop>();
        var system = drops.Get<ParticleSystem>()!;
        (system.PlaysOnStart, system.Duration, system.Shape) = (true, 1, ParticleShape.Ball(.8f, isHollow: true));
        bubble.With<BallCollider>(ball => ball.Radius = 1.3f);
        bubble.With<PoppableBubble>(made =>
        {
            (made.bubbleDisplay, made.popParticles, made.tapCollider) = (skin, system, bubble.Get<Collider>());
            made.anim = skin.With<Animator>(animator => animator.Controller = BubbleMoves.Bubble);
            (made.emissionRange, made.finalScaleMultiplier) = (.9f, (.3f, .6f));
            (made.floatUpDistance, made.floatUpDuration) = ((4, 7), (5, 8));
        });
    }

    void Chicks()
    {
        var yard = Add<AgentBounds>(new(-.6f, 0, .4f), "Yard");
        (yard.width, yard.depth) = (7, 4.4f);
        List<SteeredAgent> flock = [];
        for (int i = 0; i < 4; i++)
        {
            var (name, size) = i == 0 ? ("Hen", .95f) : ($"Chick {i}", .6f);
            var chick = Add(Toy.Animal("chicken"), new(-2.4f + 1.2f * i, 0, .6f * (i % 2)), i * 80, size, name: name);
            var agent = chick.With<SteeredAgent>(agent => (agent.Bounds, agent.TooCloseDistance, agent.TurnSpeed) = (yard, 1.1f, 7));
            chick.With<Chick>(chick => chick.agent = agent);
            flock.Add(agent);
        }
        foreach (var agent in flock) agent.AddFlockingTargets(flock);
    }

    void Bee()
    {
        var round = Add<WayPath>(new(0, 5.5f, 1.2f), "Bee's round");
        round.points =
        [
            new(-7.5f, -1, 0), new(-7.5f, 3, .8f), new(-4, 4.5f, .6f),
            new(0, 3, 0), new(4, 1.5f, -.6f), new(7.5f, 3.5f, 0),
            new(7.5f, -.6f, 0), new(7.5f, -3.6f, 0), new(3, -2.6f, -.8f),
            new(0, -1.6f, -.4f), new(-3, -.6f, 0), new(-7.5f, -5, -.8f),
            new(-7.5f, -1, 0),
        ];
        (round.modes, round.IsLoop) = (new WayPath.PathControlPointMode[5], true);
        var follower = Add("Bee");
        Add(Toy.Animal("bee"), scale: 1.05f, parent: follower.Transform, name: "Bee body");
        follower.With<BusyBee>(bee =>
        {
            (bee.path, bee.pathFollower, bee.duration) = (round, follower.Transform, 16);
            (bee.mode, bee.rotateToPath) = (PathFollowerController.PathFollowMode.Loop, true);
        });
    }
}
