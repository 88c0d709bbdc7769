using static Mobbi.PlayHouse.HandwashingToys;
using static Mobbi.PlayHouse.HouseSounds;
using Art = Mobbi.PlayHouse.HandwashingArt;

namespace Mobbi.PlayHouse;

/// <summary>Builds the hand-washing game: two large hands over a sink, and a panel with the five steps on the left.</summary>
sealed class HandwashingPrefab
{
    const float HandsY = -190;
    const float HandOffsetX = 200;
    const float TileSize = 300;

    readonly HandwashingController game;
    readonly UiRect root;
    readonly Texture tap = CreateTexture(Tap, new(0, .9f), 2.2f, 320);
    readonly Texture handle = CreateTexture(Handle, default, 2.2f, 192);
    readonly Texture bottle = CreateTexture(Bottle, new(0, 1), 2.2f, 320);
    readonly Texture towel = CreateTexture(HandwashingToys.Towel, new(0, .95f), 2.2f, 320);

    HandwashingPrefab(UiRoot canvas)
    {
        root = canvas.Rect.AddChild("Hand-washing game").FillParent();
        root.Object.IsActive = false;
        game = root.Add<HandwashingController>();
        game.panel = root.Add<StepPanel>(it => it.game = game);
        game.waterPouring = root.Add<WaterPouring>(it => it.game = game);
        game.waterDroplets = root.Add<WaterDroplets>(it => it.game = game);
        game.handsController = root.Add<HandsController>(it => it.game = game);
        game.bubbleSpawner = root.Add<BubbleSpawner>(it => it.game = game);
        game.shine = root.Add<HandShine>();
    }

    public static HandwashingController Build(UiRoot canvas, SoundSource song)
    {
        var design = new HandwashingPrefab(canvas);
        design.AddBackground();
        design.AddDuck();
        design.AddHands();
        design.AddWater();
        design.AddSteps();
        design.AddFinale();
        design.AddButtons();
        design.AddSounds(song);
        return design.game;
    }

    static UiImage AddImage(UiRect parent, string name, Texture texture, Vector2 size, Vector2 position = default)
    {
        var image = parent.AddImage(name, texture, size, position);
        image.ReceivesTouches = false;
        image.PreservesAspect = false;
        return image;
    }

    /// <summary>Adds an empty parent object. Its scale also scales the movements of its children.</summary>
    static UiRect AddScaledParent(UiRect parent, string name, Vector2 position, float scale)
    {
        var rect = parent.AddChild(name, Vector2.One, position);
        rect.SetScale(scale);
        return rect;
    }

    static Animator AddAnimatedRect(Component component, AnimatorController moves) =>
        AddAnimatedRect(component, component.Object.AddAnimator(moves), HandwashingMoves.RootJoint);

    static Animator AddAnimatedRect(Component component, Animator animator, Joint joint)
    {
        var posed = component.Add<AnimatedRect>();
        posed.animator = animator;
        posed.joint = joint;
        return animator;
    }

    static BubbleParent AddBubbleParent(UiRect parent, string name, Vector2 position, float scale)
    {
        var shadows = AddScaledParent(parent, "Shadows", position, scale);
        return new(AddScaledParent(parent, name, position, scale), shadows);
    }

    WashingBubble[] AddBubbles(int count, Texture texture) => [.. Enumerable.Range(0, count).Select(_ =>
    {
        var image = AddImage(root, "Bubble", texture, Vector2.One);
        var shadow = AddImage(root, "Shadow", Art.DropShadow, Vector2.One);
        shadow.Object.IsActive = false;
        image.Object.IsActive = false;
        var bubble = image.Add<WashingBubble>();
        bubble.image = image;
        bubble.dropShadow = shadow;
        return bubble;
    })];

    Droplet[] AddDrops(int count, params Texture[] pictures) => [.. Enumerable.Range(0, count).Select(_ =>
    {
        var image = AddImage(root, "Drop", pictures[0], new(5));
        var drop = image.Add<Droplet>();
        drop.droplet = image;
        drop.droplets = pictures;
        return drop;
    })];

    void AddBackground()
    {
        // Background wall, which also blocks touches on the room behind the game.
        root.AddChild("Wall").FillParent().Add<UiImage>().Colour = new Colour(0xA6E2E6);
        for (int row = -1; row < 3; row++)
            for (int column = -6; column < 6; column++)
                AddImage(root, "Tile", Art.Tile, new(TileSize), new Vector2(column + .5f, row + .5f) * TileSize);
        root.AddChild("Counter", new(3800, 600), new(0, -580)).Add<UiImage>().Colour = new Colour(0xFFB4A0);
        AddImage(root, "Basin", Art.Basin, new(1500, 760), new(0, -400));
        game.waterPouring.splashBackground =
            AddImage(AddScaledParent(root, "Splash", new(0, -390), 1), "Splash", Art.Splash, new(200, 160));
        game.bubbleSpawner.bubbleSpawnerBackground = AddImage(root, "Foam", Art.Foam, new(160, 125), new(0, HandsY));
        game.bubbleSpawner.backgroundBubbleParent =
            AddBubbleParent(root, "Bubbles behind", new(0, HandsY + 100), 22) with { ShadowMargin = .03f };
        game.waterDroplets.backgroundDropletParentL = AddScaledParent(root, "Drops behind", new(-200, 0), 12);
        game.waterDroplets.backgroundDropletParentR = AddScaledParent(root, "Drops behind", new(200, 0), 12);
        var stream = AddImage(root, "Stream", Art.Stream, new(120, 560), new(0, 300));
        stream.Rect.Pivot = new(.5f, 1);
        stream.Rect.AnchoredPosition = new(0, 300);
        stream.Object.IsActive = false;
        game.waterPouring.waterRenderImage = stream.Object;
        game.waterPouring.waterAnimator = AddAnimatedRect(stream, HandwashingMoves.Stream);
    }

    void AddDuck()
    {
        var duck = root.AddImage("Duck", new Portrait(Toy.RubberDuck()) { Yaw = 35 }.CreateTexture(), new(300), new(835, -340));
        var animator = AddAnimatedRect(duck, HandwashingMoves.Duck);
        duck.Add<PointerRelay>().Down = _ =>
        {
            animator.SetTrigger("Squeak");
            game.PlayOneShot(HouseSounds.Clip("squeak"));
        };
    }

    void AddHands()
    {
        var hands = game.handsController;
        var spawner = game.bubbleSpawner;
        var both = root.AddChild("Hands", new(900, 700), new(0, HandsY));
        both.Add<UiImage>().Colour = RgbaColour.Clear;
        var dragging = both.Add<DraggingHands>();
        dragging.game = game;
        dragging.handRect = both;
        dragging.xHandLimits = new(-330, 330);
        dragging.yHandLimits = new(HandsY - 200, HandsY + 110);
        hands.animator = root.Object.AddAnimator(HandwashingMoves.Hands);
        hands.handVariants = [.. Poses.Select(static pose => CreateTexture(pose, new(0, -.9f), 4.8f, 320, tall: 2))];
        (hands.leftHand, spawner.bubbleLParent) = AddHand(Joint.HandLeft, -1);
        (hands.rightHand, spawner.bubbleRParent) = AddHand(Joint.HandRight, 1);
        spawner.splashSpawnPoint = AddBubbleParent(root, "Splashed bubbles", new(0, HandsY + 100), 6);
        spawner.bubbles = AddBubbles(44, Art.Bubble);

        (UiImage Hand, BubbleParent Bubbles) AddHand(Joint joint, float side)
        {
            var wrist = both.AddChild("Hand", Vector2.One, new(side * HandOffsetX, 0));
            AddAnimatedRect(wrist, hands.animator, joint);
            var hand = AddImage(wrist, "Skin", hands.handVariants[0], new(624, 1248));
            // The pivot is on the palm, to which the soap sticks.
            hand.Rect.Pivot = new(.5f, .5f + .9f / 4.8f);
            hand.Rect.AnchoredPosition = default;
            hand.Transform.LocalScale = new(side, 1, 1);
            spawner.dirtImages =
                [.. spawner.dirtImages, Dirt(new(-30 * side, 40), 170), Dirt(new(55, -70), 110), Dirt(new(-40, -140 - 20 * side), 80)];
            game.waterPouring.wetHandsImages =
                [.. game.waterPouring.wetHandsImages, AddImage(wrist, "Wet", Art.Wetness, new(340, 400), new(0, 20))];
            game.shine.shineImages =
                [.. game.shine.shineImages, Shine(new(side * 110, 230)), Shine(new(-side * 60, 60)), Shine(new(side * 130, -80))];
            return (hand, AddBubbleParent(wrist, "Bubbles", new(25, 40), 6));

            UiImage Dirt(Vector2 position, float size) => AddImage(wrist, "Dirt", Art.Dirt, new(size), position);
            UiImage Shine(Vector2 position) => AddImage(wrist, "Shine", Art.Sparkle, new(120), position);
        }
    }

    void AddWater()
    {
        var drops = game.waterDroplets;
        drops.dropletParentL = AddScaledParent(root, "Drops", new(-150, -80), 12);
        drops.dropletParentR = AddScaledParent(root, "Drops", new(150, -80), 12);
        drops.waterSpawnPoint = AddScaledParent(root, "Splashed drops", new(0, -60), 12);
        drops.ballDroplets = AddDrops(50, Art.Balls);
        drops.tearDroplets = AddDrops(30, Art.Tear);
    }

    void AddSteps()
    {
        var water = game.waterPouring;
        var blobs = AddBubbleParent(root, "Soap blobs", default, 1);
        (water.activeInteractionWet, water.wetAnimator) = AddWaterTap("Wet");
        (water.activeInteractionRinse, water.rinseAnimator) = AddWaterTap("Rinse");
        var rubbing = AddTarget("Rub", new(0, 500), new(340));
        AddImage(rubbing.Rect, "Foam", FoamArt.Heaps[0], new(340));
        UiImage[] targets = [water.activeInteractionWet, AddSoapBottle(blobs), rubbing, water.activeInteractionRinse, AddTowelRail()];
        Texture[] icons = [Art.Tear, bottle, FoamArt.Heaps[2], tap, towel];

        var board = root.AddPanel("Steps", Palette.Milk, new(290, 1130), new(175, -140), anchor: new(0, .5f)).Rect;
        game.panel.steps = [.. targets.Select((target, i) => new WashStep(target,
            AddImage(board, "Number", Art.Number(i, isActive: false), new(76), new(-84, 440 - 215 * i)),
            AddImage(board, "Icon", icons[i], new(150), new(42, 440 - 215 * i)),
            Art.Number(i, isActive: true), Art.Number(i, isActive: false), HouseSounds.Clip($"star_0{i + 1}")))];
        game.panel.steps[2] = game.panel.steps[2] with { DimmedIconAlpha = 125 / 255f };
    }

    UiImage AddTarget(string name, Vector2 position, Vector2 size)
    {
        var target = root.AddChild(name, size, position).Add<UiImage>();
        target.Colour = RgbaColour.Clear;
        return target;
    }

    (UiImage Target, Animator Handle) AddWaterTap(string name)
    {
        var target = AddTarget(name, new(0, 490), new(640, 500));
        target.Add<PointerRelay>().Up = _ => game.StageInteraction();
        AddImage(target.Rect, "Tap", tap, new(500));
        var turning = AddImage(target.Rect, "Handle", handle, new(300), new(250, 45));
        var animator = AddAnimatedRect(turning, HandwashingMoves.Handle);
        AddAnimatedRect(AddImage(target.Rect, "Handle", handle, new(300), new(-250, 45)), animator, HandwashingMoves.RootJoint);
        return (target, animator);
    }

    UiImage AddSoapBottle(BubbleParent blobs)
    {
        var target = AddTarget("Soap", new(0, 390), new(480, 540));
        var look = AddImage(target.Rect, "Bottle", bottle, new(540));
        var soap = game.soap = target.Add<Soap>();
        soap.game = game;
        soap.animator = AddAnimatedRect(look, HandwashingMoves.Bottle);
        soap.activeInteraction = target;
        soap.soapSpawnParent = blobs;
        soap.soapBubbles = AddBubbles(14, Art.Blobs[0]);
        soap.soapVariants = Art.Blobs;
        soap.spawnPoint = look.Rect.AddChild("Nozzle", Vector2.One, new(0, -260)).Transform;
        soap.soapSqueeze = HouseSounds.Clip("squeeze");
        return target;
    }

    UiImage AddTowelRail()
    {
        var target = AddTarget("Dry", new(330, 420), Vector2.One);
        var look = target.Rect.AddImage("Towel", towel, new(520));
        game.towel = look.Add<Towel>();
        game.towel.game = game;
        game.towel.towelImage = look;
        game.towel.handsCenterPoint = root.AddChild("Middle of the hands", Vector2.One, new(0, HandsY + 40)).Transform;
        game.towel.towelDry = HouseSounds.Clip("cloth_movement_loop");
        game.towel.towelSpawn = HouseSounds.Clip("swish");
        return target;
    }

    void AddFinale()
    {
        var star = AddImage(root, "Star", new Portrait(Toy.Star(face: true)) { Width = 384, Yaw = 0, Pitch = 0 }.CreateTexture(), new(640),
            new(0, 360));
        game.starGroup = star.Object;
        game.starAnimator = AddAnimatedRect(star, HandwashingMoves.Star);
        game.starSparkles =
            [.. Angle.Directions(7, from: 20)
                .Select(direction =>
                    AddImage(star.Rect, "Sparkle", Art.Sparkle, new(130), direction * new Vector2(430, 330)).Add<HandwashingSparkle>())];

        var sky = AddScaledParent(root, "Confetti", new(0, 800), 1.75f);
        var confetti = game.confettiSpawn = sky.Add<ConfettiSpawn>();
        confetti.confettiVariants = Art.Confetti;
        confetti.confettiColors = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Blossom, Palette.Plum];
        confetti.confetti = [.. Enumerable.Range(0, 90).Select(_ => AddImage(sky, "Paper", Art.Confetti[0], new(50)))];
    }

    void AddButtons()
    {
        Button<HandwashingHomeButton>("Home", UiTextures.House, Palette.Poppy, side: 0);
        var exit = Button<ExitHandwashing>("Exit", UiTextures.Cross, Palette.Ocean, side: 1);
        exit.game = game;
        game.exitIcon = exit.Object;

        T Button<T>(string name, Texture sign, Colour colour, float side) where T : HandwashingButton, new() =>
            root.AddRoundButton(name, sign, colour, size: 210, new(58 - 116 * side, -50), new(side, 1)).Add<T>();
    }

    void AddSounds(SoundSource song)
    {
        game.aSource = root.Add<SoundSource>();
        game.aSourceLoop = root.Add<SoundSource>(static source => source.Loops = true);
        game.activeInteraction = [.. game.panel.steps.Select(static _ => HouseSounds.Clip("progress"))];
        game.interactionSpawn = HouseSounds.Clip("appear");
        game.shineClip = HouseSounds.Clip("sparkle");
        game.clickClip = HouseSounds.Clip("button");
        game.celebration = HouseSounds.Clip("celebration");
        game.starAppear = HouseSounds.Clip("gliss");
        game.panel.timeoutPrompt = HouseSounds.Clip("prompt");

        var hands = game.handsController;
        var kid = Family.Son;
        hands.laughKid = VoiceClips(kid, "laugh");
        hands.uhohKid = VoiceClips(kid, "uh_oh")[0];
        hands.wowKid = VoiceClips(kid, "wow")[0];
        hands.yayKid = VoiceClips(kid, "cheer")[0];
        hands.celebration = VoiceClips(kid, "triumph")[0];
        hands.hiStartClip = VoiceClips(kid, "hello")[0];
        hands.handsSplash = Takes("splash");

        game.waterPouring.waterStart = HouseSounds.Clip("tap_on");
        game.waterPouring.waterLoop = HouseSounds.Clip("water_loop");
        game.waterPouring.waterEnd = HouseSounds.Clip("tap_off");
        game.bubbleSpawner.washingSongSource = song;
        game.bubbleSpawner.washingSongClips = [HouseSounds.Clip("mus_scrub_loop")];
        game.bubbleSpawner.bubbleLoop = HouseSounds.Clip("bubbles_loop");
        game.bubbleSpawner.bubbleSpawn = HouseSounds.Clip("blip");
    }
}
