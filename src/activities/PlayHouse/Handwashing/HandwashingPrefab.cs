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

    /// <summary>Y coordinate of the palm in the model of the hand.</summary>
    const float PalmY = -.9f;

    /// <summary>Height of the area that is rendered to the texture of a hand, in model units.</summary>
    const float HandHeight = 4.8f;

    readonly HandwashingController game;
    readonly UiRect root;
    readonly Texture tap = CreateTexture(Tap, centre: new(0, .9f), height: 2.2f, pixels: 320);
    readonly Texture handle = CreateTexture(TapHandle, centre: default, height: 2.2f, pixels: 192);
    readonly Texture bottle = CreateTexture(SoapBottle, centre: new(0, 1), height: 2.2f, pixels: 320);
    readonly Texture towel = CreateTexture(FoldedTowel, centre: new(0, .95f), height: 2.2f, pixels: 320);

    HandwashingPrefab(UiRoot canvas)
    {
        root = canvas.Rect.AddChild("Hand-washing game").FillParent();
        root.Object.IsActive = false;
        game = root.Add<HandwashingController>();
        game.panel = root.Add<StepPanel>(panel => panel.game = game);
        game.waterPouring = root.Add<WaterPouring>(water => water.game = game);
        game.waterDroplets = root.Add<WaterDroplets>(droplets => droplets.game = game);
        game.handsController = root.Add<HandsController>(hands => hands.game = game);
        game.bubbleSpawner = root.Add<BubbleSpawner>(spawner => spawner.game = game);
        game.shine = root.Add<HandShine>();
    }

    public static HandwashingController Build(UiRoot canvas, SoundSource song)
    {
        var prefab = new HandwashingPrefab(canvas);
        prefab.AddBackground();
        prefab.AddDuck();
        prefab.AddHands();
        prefab.AddWater();
        prefab.AddSteps();
        prefab.AddFinale();
        prefab.AddButtons();
        prefab.AddSounds(song);
        return prefab.game;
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

    static Animator Animate(Component component, AnimatorController controller) =>
        Animate(component, component.Object.AddAnimator(controller), HandwashingAnimators.RootJoint);

    static Animator Animate(Component component, Animator animator, Joint joint)
    {
        var rect = component.Add<AnimatedRect>();
        rect.animator = animator;
        rect.joint = joint;
        return animator;
    }

    static BubbleParent AddBubbleParent(UiRect parent, string name, Vector2 position, float scale)
    {
        var shadows = AddScaledParent(parent, "Shadows", position, scale);
        return new(AddScaledParent(parent, name, position, scale), shadows);
    }

    WashingBubble[] AddBubbles(int count, Texture texture) =>
        [.. Enumerable.Range(0, count).Select(_ => AddBubble(texture))];

    WashingBubble AddBubble(Texture texture)
    {
        var image = AddImage(root, "Bubble", texture, Vector2.One);
        var shadow = AddImage(root, "Shadow", Art.DropShadow, Vector2.One);
        shadow.Object.IsActive = false;
        image.Object.IsActive = false;
        var bubble = image.Add<WashingBubble>();
        bubble.image = image;
        bubble.dropShadow = shadow;
        return bubble;
    }

    Droplet[] AddDrops(int count, params Texture[] variants) =>
        [.. Enumerable.Range(0, count).Select(_ => AddDrop(variants))];

    Droplet AddDrop(Texture[] variants)
    {
        var image = AddImage(root, "Drop", variants[0], new(5));
        var drop = image.Add<Droplet>();
        drop.droplet = image;
        drop.droplets = variants;
        return drop;
    }

    void AddBackground()
    {
        AddWall();
        root.AddChild("Counter", new(3800, 600), new(0, -580)).Add<UiImage>().Colour = new Colour(0xFFB4A0);
        AddImage(root, "Basin", Art.Basin, new(1500, 760), new(0, -400));
        var splashParent = AddScaledParent(root, "Splash", new(0, -390), scale: 1);
        game.waterPouring.splashBackground = AddImage(splashParent, "Splash", Art.Splash, new(200, 160));
        game.bubbleSpawner.bubbleSpawnerBackground = AddImage(root, "Foam", Art.Foam, new(160, 125), new(0, HandsY));
        var bubbleParent = AddBubbleParent(root, "Bubbles behind", new(0, HandsY + 100), scale: 22);
        game.bubbleSpawner.backgroundBubbleParent = bubbleParent with { ShadowMargin = .03f };
        game.waterDroplets.backgroundDropletParentL = AddScaledParent(root, "Drops behind", new(-200, 0), scale: 12);
        game.waterDroplets.backgroundDropletParentR = AddScaledParent(root, "Drops behind", new(200, 0), scale: 12);
        AddStream();
    }

    /// <summary>Adds the tiled wall, which also blocks touches on the room behind the game.</summary>
    void AddWall()
    {
        root.AddChild("Wall").FillParent().Add<UiImage>().Colour = new Colour(0xA6E2E6);
        for (int row = -1; row < 3; row++)
            for (int column = -6; column < 6; column++)
                AddImage(root, "Tile", Art.Tile, new(TileSize), new Vector2(column + .5f, row + .5f) * TileSize);
    }

    void AddStream()
    {
        Vector2 upperEnd = new(0, 300);
        var stream = AddImage(root, "Stream", Art.Stream, new(120, 560), upperEnd);
        stream.Rect.Pivot = new(.5f, 1);
        stream.Rect.AnchoredPosition = upperEnd;
        stream.Object.IsActive = false;
        game.waterPouring.waterRenderImage = stream.Object;
        game.waterPouring.waterAnimator = Animate(stream, HandwashingAnimators.Stream);
    }

    void AddDuck()
    {
        var picture = new Portrait(Toy.RubberDuck()) { Yaw = 35 }.CreateTexture();
        var duck = root.AddImage("Duck", picture, new(300), new(835, -340));
        var animator = Animate(duck, HandwashingAnimators.Duck);
        duck.Add<PointerRelay>().Down = _ =>
        {
            animator.SetTrigger("Squeak");
            game.PlayOneShot(HouseSounds.GetClip("squeak"));
        };
    }

    void AddHands()
    {
        var hands = game.handsController;
        var spawner = game.bubbleSpawner;
        var touchArea = AddDraggableArea();
        hands.animator = root.Object.AddAnimator(HandwashingAnimators.Hands);
        hands.handVariants =
            [.. HandPoses.Select(static pose => CreateTexture(pose, new(0, PalmY), HandHeight, pixels: 320, heightToWidth: 2))];
        (hands.leftHand, spawner.bubbleLParent) = AddHand(touchArea, Joint.HandLeft, side: -1);
        (hands.rightHand, spawner.bubbleRParent) = AddHand(touchArea, Joint.HandRight, side: 1);
        spawner.splashSpawnPoint = AddBubbleParent(root, "Splashed bubbles", new(0, HandsY + 100), scale: 6);
        spawner.bubbles = AddBubbles(44, Art.Bubble);
    }

    /// <summary>Adds the invisible touch area for dragging both hands.</summary>
    UiRect AddDraggableArea()
    {
        var area = root.AddChild("Hands", new(900, 700), new(0, HandsY));
        area.Add<UiImage>().Colour = RgbaColour.Clear;
        var dragging = area.Add<DraggingHands>();
        dragging.game = game;
        dragging.handRect = area;
        dragging.xHandLimits = new(-330, 330);
        dragging.yHandLimits = new(HandsY - 200, HandsY + 110);
        return area;
    }

    /// <summary>Adds a hand with its dirt, drops and sparkles.</summary>
    /// <param name="side">-1 for the left hand, 1 for the right hand.</param>
    (UiImage Hand, BubbleParent Bubbles) AddHand(UiRect parent, Joint joint, float side)
    {
        var wrist = parent.AddChild("Hand", Vector2.One, new(side * HandOffsetX, 0));
        Animate(wrist, game.handsController.animator, joint);
        var hand = AddImage(wrist, "Skin", game.handsController.handVariants[0], new(624, 1248));
        // The pivot is on the palm, to which the soap sticks.
        hand.Rect.Pivot = new(.5f, .5f - PalmY / HandHeight);
        hand.Rect.AnchoredPosition = default;
        hand.Transform.LocalScale = new(side, 1, 1);
        AddDirt(wrist, side);
        var wetness = AddImage(wrist, "Wet", Art.Wetness, new(340, 400), new(0, 20));
        game.waterPouring.wetHandsImages = [.. game.waterPouring.wetHandsImages, wetness];
        AddSparkles(wrist, side);
        return (hand, AddBubbleParent(wrist, "Bubbles", new(25, 40), scale: 6));
    }

    void AddDirt(UiRect wrist, float side)
    {
        var spawner = game.bubbleSpawner;
        spawner.dirtImages =
        [
            .. spawner.dirtImages,
            AddImage(wrist, "Dirt", Art.Dirt, new(170), new(-30 * side, 40)),
            AddImage(wrist, "Dirt", Art.Dirt, new(110), new(55, -70)),
            AddImage(wrist, "Dirt", Art.Dirt, new(80), new(-40, -140 - 20 * side)),
        ];
    }

    void AddSparkles(UiRect wrist, float side)
    {
        Vector2 size = new(120);
        game.shine.shineImages =
        [
            .. game.shine.shineImages,
            AddImage(wrist, "Shine", Art.Sparkle, size, new(side * 110, 230)),
            AddImage(wrist, "Shine", Art.Sparkle, size, new(-side * 60, 60)),
            AddImage(wrist, "Shine", Art.Sparkle, size, new(side * 130, -80)),
        ];
    }

    void AddWater()
    {
        var drops = game.waterDroplets;
        drops.dropletParentL = AddScaledParent(root, "Drops", new(-150, -80), scale: 12);
        drops.dropletParentR = AddScaledParent(root, "Drops", new(150, -80), scale: 12);
        drops.waterSpawnPoint = AddScaledParent(root, "Splashed drops", new(0, -60), scale: 12);
        drops.ballDroplets = AddDrops(50, Art.RoundDrops);
        drops.tearDroplets = AddDrops(30, Art.Teardrop);
    }

    void AddSteps()
    {
        var water = game.waterPouring;
        var soapParent = AddBubbleParent(root, "Soap blobs", default, scale: 1);
        (water.activeInteractionWet, water.wetAnimator) = AddWaterTap("Wet");
        (water.activeInteractionRinse, water.rinseAnimator) = AddWaterTap("Rinse");
        var rubbing = AddTarget("Rub", new(0, 500), new(340));
        AddImage(rubbing.Rect, "Foam", FoamArt.Heaps[0], new(340));
        var soap = AddSoapBottle(soapParent);
        var towelRail = AddTowelRail();

        var board = root.AddPanel("Steps", Palette.Milk, new(290, 1130), new(175, -140), anchor: new(0, .5f)).Rect;
        game.panel.steps =
        [
            AddStep(board, number: 1, water.activeInteractionWet, Art.Teardrop),
            AddStep(board, number: 2, soap, bottle),
            AddStep(board, number: 3, rubbing, FoamArt.Heaps[2]) with { DimmedIconAlpha = 125 / 255f },
            AddStep(board, number: 4, water.activeInteractionRinse, tap),
            AddStep(board, number: 5, towelRail, towel),
        ];
    }

    /// <summary>Adds the number and the icon of a step to the panel of the hand-washing game.</summary>
    /// <param name="target">Image that the player touches in this step.</param>
    static WashStep AddStep(UiRect board, int number, UiImage target, Texture icon)
    {
        const float StepDistance = 215;
        float y = 440 - StepDistance * (number - 1);
        var activeNumber = StepNumber.CreateActive(number);
        var inactiveNumber = StepNumber.CreateInactive(number);
        var numberImage = AddImage(board, "Number", inactiveNumber, new(76), new(-84, y));
        var iconImage = AddImage(board, "Icon", icon, new(150), new(42, y));
        return new(target, numberImage, iconImage, activeNumber, inactiveNumber, HouseSounds.GetClip($"star_0{number}"));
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
        var rightHandle = AddImage(target.Rect, "Handle", handle, new(300), new(250, 45));
        var animator = Animate(rightHandle, HandwashingAnimators.Handle);
        var leftHandle = AddImage(target.Rect, "Handle", handle, new(300), new(-250, 45));
        Animate(leftHandle, animator, HandwashingAnimators.RootJoint);
        return (target, animator);
    }

    UiImage AddSoapBottle(BubbleParent blobParent)
    {
        var target = AddTarget("Soap", new(0, 390), new(480, 540));
        var image = AddImage(target.Rect, "Bottle", bottle, new(540));
        var soap = target.Add<Soap>();
        game.soap = soap;
        soap.game = game;
        soap.animator = Animate(image, HandwashingAnimators.Bottle);
        soap.activeInteraction = target;
        soap.soapSpawnParent = blobParent;
        soap.soapBubbles = AddBubbles(14, Art.SoapBlobs[0]);
        soap.soapVariants = Art.SoapBlobs;
        soap.spawnPoint = image.Rect.AddChild("Nozzle", Vector2.One, new(0, -260)).Transform;
        soap.soapSqueeze = HouseSounds.GetClip("squeeze");
        return target;
    }

    UiImage AddTowelRail()
    {
        var target = AddTarget("Dry", new(330, 420), Vector2.One);
        var image = target.Rect.AddImage("Towel", towel, new(520));
        game.towel = image.Add<Towel>();
        game.towel.game = game;
        game.towel.towelImage = image;
        game.towel.handsCenterPoint = root.AddChild("Middle of the hands", Vector2.One, new(0, HandsY + 40)).Transform;
        game.towel.towelDry = HouseSounds.GetClip("cloth_movement_loop");
        game.towel.towelSpawn = HouseSounds.GetClip("swish");
        return target;
    }

    void AddFinale()
    {
        AddStar();
        AddConfetti();
    }

    void AddStar()
    {
        var picture = new Portrait(Toy.Star(face: true)) { Width = 384, Yaw = 0, Pitch = 0 }.CreateTexture();
        var star = AddImage(root, "Star", picture, new(640), new(0, 360));
        game.starGroup = star.Object;
        game.starAnimator = Animate(star, HandwashingAnimators.Star);
        game.starSparkles = [.. Angle.Directions(7, startAngle: 20).Select(AddSparkle)];

        HandwashingSparkle AddSparkle(Vector2 direction)
        {
            var position = direction * new Vector2(430, 330);
            return AddImage(star.Rect, "Sparkle", Art.Sparkle, new(130), position).Add<HandwashingSparkle>();
        }
    }

    void AddConfetti()
    {
        const int PieceCount = 90;
        var sky = AddScaledParent(root, "Confetti", new(0, 800), scale: 1.75f);
        var confetti = sky.Add<ConfettiSpawn>();
        game.confettiSpawn = confetti;
        confetti.confettiVariants = Art.Confetti;
        confetti.confettiColors = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Blossom, Palette.Plum];
        confetti.confetti = [.. Enumerable.Range(0, PieceCount).Select(_ => AddImage(sky, "Paper", Art.Confetti[0], new(50)))];
    }

    void AddButtons()
    {
        AddButton<HandwashingHomeButton>("Home", UiTextures.House, Palette.Poppy, isOnRight: false);
        var exit = AddButton<ExitHandwashing>("Exit", UiTextures.Cross, Palette.Ocean, isOnRight: true);
        exit.game = game;
        game.exitIcon = exit.Object;
    }

    /// <summary>Adds a round button to an upper corner of the hand-washing game.</summary>
    T AddButton<T>(string name, Texture icon, Colour colour, bool isOnRight) where T : HandwashingButton, new()
    {
        Vector2 anchor = new(isOnRight ? 1 : 0, 1);
        Vector2 position = new(isOnRight ? -58 : 58, -50);
        return root.AddRoundButton(name, icon, colour, size: 210, position, anchor).Add<T>();
    }

    void AddSounds(SoundSource song)
    {
        game.aSource = root.Add<SoundSource>();
        game.aSourceLoop = root.Add<SoundSource>(static source => source.Loops = true);
        game.activeInteraction = [.. game.panel.steps.Select(static _ => HouseSounds.GetClip("progress"))];
        game.interactionSpawn = HouseSounds.GetClip("appear");
        game.shineClip = HouseSounds.GetClip("sparkle");
        game.clickClip = HouseSounds.GetClip("button");
        game.celebration = HouseSounds.GetClip("celebration");
        game.starAppear = HouseSounds.GetClip("gliss");
        game.panel.promptClip = HouseSounds.GetClip("prompt");
        SetVoice(game.handsController, Family.Son);
        SetWaterSounds(game.waterPouring);
        SetBubbleSounds(game.bubbleSpawner, song);
    }

    static void SetVoice(HandsController hands, Appearance kid)
    {
        hands.laughKid = GetVoiceClips(kid, "laugh");
        hands.uhohKid = GetVoiceClip("uh_oh");
        hands.wowKid = GetVoiceClip("wow");
        hands.yayKid = GetVoiceClip("cheer");
        hands.celebration = GetVoiceClip("triumph");
        hands.hiStartClip = GetVoiceClip("hello");
        hands.handsSplash = GetClipVariants("splash");

        SoundClip GetVoiceClip(string line) => GetVoiceClips(kid, line)[0];
    }

    static void SetWaterSounds(WaterPouring water)
    {
        water.waterStart = HouseSounds.GetClip("tap_on");
        water.waterLoop = HouseSounds.GetClip("water_loop");
        water.waterEnd = HouseSounds.GetClip("tap_off");
    }

    static void SetBubbleSounds(BubbleSpawner spawner, SoundSource song)
    {
        spawner.washingSongSource = song;
        spawner.washingSongClips = [HouseSounds.GetClip("mus_scrub_loop")];
        spawner.bubbleLoop = HouseSounds.GetClip("bubbles_loop");
        spawner.bubbleSpawn = HouseSounds.GetClip("blip");
    }
}
