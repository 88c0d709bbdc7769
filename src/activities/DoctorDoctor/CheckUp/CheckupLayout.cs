using Toybox.Toys.Cards;
using Toybox.Toys.Effects;
using static Mobbi.DoctorDoctor.CheckupEyeTestController;
using static Mobbi.DoctorDoctor.CheckupHearingCard;

namespace Mobbi.DoctorDoctor;

/// <summary>Lays out the clipboard and the flat panels of the checks.</summary>
sealed class CheckupLayout
{
    static readonly Vector2 rightEdge = new(1, .5f);
    static readonly Vector2 panelSize = new(940, 1300);
    static readonly Vector2 shownPosition = new(-235, -20);

    readonly CheckupSceneController room;
    readonly UiRect sheet;
    readonly UiRect entries;
    readonly BackgroundFade fade;
    readonly ChildHands[] hands = [.. DDPatientSelector.Children.Select(CheckupArt.Hands)];

    public CheckupLayout(CheckupSceneController room, UiRect sheet)
    {
        this.room = room;
        this.sheet = sheet;
        var veil = sheet.Show("Veil", null, default);
        veil.Rect.Fill();
        veil.Colour = Palette.Night;
        fade = veil.Add<BackgroundFade>();

        var clipboard = room.checkupClipboard = sheet.Add("Clipboard's hook").Add<CheckupClipboard>();
        clipboard.baseRevealPosition = shownPosition with { Y = 0 };
        clipboard.baseHiddenPosition = new(1150, 0);
        var board = clipboard.group = sheet.Add("Clipboard", new(900, 1422), anchor: rightEdge);
        board.Show("Board", CheckupArt.Board, board.Size);
        entries = board.Add("Entries", new(720, 930), new(-9, 45));
        entries.Add<UiColumn>();
        clipboard.signature = board.Show("Signature", CheckupArt.Signature, new(440, 132), new(90, -510));
        clipboard.signatureCover = board.Show("Cover", null, new(450, 126), new(90, -504));
        clipboard.signatureCover.Colour = Palette.Milk;
        clipboard.signatureCover.FillOrigin = UiFill.Right;
    }

    /// <param name="plate">The colour of its panel; none for a check that is played in the room.</param>
    public CheckupOption AddOption(string name, Texture left, Texture right, Colour colour, Colour? plate)
    {
        var option = sheet.Add($"{name} check").Add<CheckupOption>();
        option.baseRevealPosition = shownPosition;
        option.clipboardOption = entries.Add(name, new(720, 310));
        option.clipboardOption.RequestedHeight = 310;
        var entry = option.clipboardOption.AddPanel($"{name} on the clipboard", colour, new(720, 285));
        entry.Add<UiButton>().Clicked += () => room.SetSelectedOption(option);
        option.clipboardLeftIcon = entry.Rect.Show("Left icon", left, new(220), new(-225, 8)).Rect;
        option.clipboardRightIcon = entry.Rect.Show("Right icon", right, new(220), new(0, 8)).Rect;
        var arrow = entry.Rect.Show("Arrow", UiTextures.Disc, new(160), new(240, 8));
        arrow.Colour = Palette.Carrot;
        arrow.Rect.Show("Sign", UiTextures.Arrow, new(95), new(0, 4));
        option.iconArrow = arrow.Rect;
        option.tickBox = entry.Rect.Show("Tick", CheckupArt.Tick, new(200), new(235, 8)).Rect;

        var panel = option.group = sheet.Add($"{name} panel", panelSize, anchor: rightEdge);
        panel.Add("Behind");
        if (plate is { } paint)
        {
            option.backgroundFade = fade;
            panel.AddPanel("Frame", Palette.Milk, panelSize + new Vector2(50));
            panel.AddPanel("Plate", paint, panelSize);
        }
        panel.Add("Play", panelSize - new Vector2(12, 28), new(0, 4)).Add<UiMask>().Radius = 28;
        panel.Add("Above", panelSize);
        var close = panel.AddRoundButton("Close", UiTextures.Cross, Palette.Poppy, 160, new(430, 630));
        option.closeButton = option.Add<CloseButton>();
        option.closeButton.closeGroup = close.Rect;
        close.Clicked += option.closeButton.CloseClick;
        room.options.Add(option);
        return option;
    }

    public void AddBloodPressure()
    {
        var option = AddOption("Blood pressure", CheckupArt.Dial, CheckupArt.Band, new(0xFFD9DE), new(0xFFE3DC));
        var game = option.Add<BloodPressureController>();
        game.option = option;
        game.childHands = hands;
        game.armAnimator = game.Object.WithAnimator(CheckupMoves.Arm);
        game.armbandScaleValues = [.. Enumerable.Range(0, 6).Select(static pumps => new Vector3(1 + .05f * pumps, 1 + .13f * pumps, 1))];
        var all = game.armGroup = Layer(option, "Play").Add("Arm group");
        var hose = all.Show("Hose", CheckupArt.Hose, new(900), new(0, 130));
        var arm = all.Add("Arm", at: new(400, -380));
        arm.Follow(game.armAnimator);
        var lying = arm.Add("Lying", at: new(-590, 0));
        lying.Tilt(90);
        (game.handImage, game.armImage) = lying.AddHand(175);
        game.armband = arm.Show("Armband", CheckupArt.Band, new(300, 260), new(-200, 12)).Rect;

        var dial = all.AddImage("Dial", CheckupArt.Dial, new(480), new(170, 320));
        dial.Add<BloodPressureDial>().bloodPressureController = game;
        game.arrow = dial.Rect.Show("Needle", CheckupArt.Needle, new(480)).Rect;

        var bulb = all.Add("Bulb", at: new(-235, 70));
        bulb.Follow(game.armAnimator, CheckupMoves.Bulb);
        game.pump = bulb.AddImage("Pump", CheckupArt.Bulb, new(340, 442)).Add<BloodPressurePump>();
        game.pump.bloodPressureController = game;
        game.pump.bubbleAnimator = game.Object.AddChild("Hose").WithAnimator(CheckupMoves.Tube);
        hose.Rect.Follow(game.pump.bubbleAnimator);
    }

    public void AddEyeTest()
    {
        var option = AddOption("Eye test", CheckupArt.Eye, SvgPictures.RenderToy(Toy.Umbrella()), new(0xD2EEFB), Palette.Milk);
        var game = option.Add<CheckupEyeTestController>();
        game.option = option;
        game.iconTypeReferences =
        [
            new(IconTypes.Umbrella, SvgPictures.RenderToy(Toy.Umbrella(Palette.Ocean, Palette.Sky))),
            new(IconTypes.House, SvgPictures.RenderToy(Toy.House())), new(IconTypes.Apple, SvgPictures.RenderToy(Toy.Apple(Palette.Lime))),
            new(IconTypes.Star, SvgPictures.RenderToy(Toy.GoldStar())), new(IconTypes.Raspberry, SvgPictures.RenderToy(Toy.Raspberry())),
        ];
        game.promptGroup = Layer(option, "Behind").Show("Bubble", CheckupArt.Cloud, new(440)).Rect;
        game.prompt = game.promptGroup.Show("Wanted", null, new(250), new(-22, 0));
        foreach (var (count, size, y) in new[] { (2, 320f, 430f), (2, 270f, 110f), (3, 240f, -180f), (4, 195f, -450f) })
            for (int i = 0; i < count; i++)
            {
                Vector2 position = new((i - (count - 1) / 2f) * size * 1.13f, y);
                var faint = Layer(option, "Play").AddImage("Picture on the chart", CheckupArt.Eye, new(size), position);
                faint.Colour = new Tint(.6f, .62f, .7f, .36f);
                // Whoever guesses still waits for a hint.
                faint.Add<IdleTimerExempt>();
                var icon = faint.Add<CheckupEyeTestIcon>();
                icon.checkupEyeTest = game;
                icon.iconEmptyImage = faint;
                icon.iconImage = faint.Rect.Show("Coloured", null, new(size));
                game.icons.Add(icon);
            }
    }

    public void AddHearing()
    {
        var option = AddOption("Hearing", CheckupArt.Ear, CheckupArt.Note, new(0xE8DAF7), new(0x78C8F0));
        var game = option.Add<CheckupHearingController>();
        game.option = option;
        game.particles = game.Require<UiRect>().AddParticleEffect(ParticleEffect.Stars);
        Layer(option, "Play").Show("Meadow", CheckupArt.Meadow, panelSize);
        var table = Layer(option, "Play").Add("Cards", new(1200, 1536), new(0, -40));
        table.SetScale(.79f);
        game.cardContainer = table.Add<CardTable>();
        game.allCardData.Add(new(null, CardAnimal.None, CardType.Target));
        foreach (var animal in Enum.GetValues<CardAnimal>()[1..])
        {
            game.allCardData.Add(new(SvgPictures.RenderToy(Toy.Animal(animal == CardAnimal.Chicken ? "hen" : animal.ToString())), animal,
                CardType.Animal));
            game.allCardData.Add(new(CheckupArt.Note, animal, CardType.Sound));
        }
    }

    public void AddHandwashing()
    {
        var bottle = new Portrait(Toy.SoapBottle(Palette.Honey)) { Yaw = 0, Pitch = 0, Width = 320 }.Take();
        Texture[] germs = [.. new[] { Palette.Lime, Palette.Plum, Palette.Leaf }.Select(static colour =>
            SvgPictures.RenderToy(Toy.Germ(colour), 192))];
        var option = AddOption("Hand washing", bottle, germs[0], new(0xDDF3CF), new(0x6CC8E8));
        var game = option.Add<HandwashingController>();
        game.option = option;
        game.childHands = hands;
        game.handsAnimator = game.Object.WithAnimator(CheckupMoves.Hands);
        var basin = Layer(option, "Play");
        var above = Layer(option, "Above");
        game.soapBubbleBackgroundGroup = basin.Show("Foam", CheckupArt.Foam, new(900), new(0, -90)).Rect;
        game.handsGroup = basin.Add("Hands", at: new(0, -190));
        var germPrefab = basin.Add("Germ", new(120)).Add<HandwashingGerm>();
        germPrefab.image = germPrefab.Require<UiRect>().AddImage("Look", germs[0], new(120));
        germPrefab.germSprites = germs;
        germPrefab.SetShown(false);
        game.leftHandwashingHand = Hand(game, "Left hand", -1, Joint.HandLeft, germPrefab);
        game.rightHandwashingHand = Hand(game, "Right hand", 1, Joint.HandRight, germPrefab);
        game.bubbleParticleSystem = above.AddParticleEffect(ParticleEffect.Bubbles, new(0, -150), 1.5f);

        var blue = above.Add("Falling rims");
        var white = above.Add("Falling suds");
        var soap = game.handwashingSoap = AddTool<HandwashingSoap>(game, above, "Soap", bottle, 400, new(-20, 290), out var look);
        soap.soapAnimator = game.Object.AddChild("Squeezing").WithAnimator(CheckupMoves.Soap);
        look.Follow(soap.soapAnimator);
        soap.pumpSpoutPosition = look.Add("Spout", at: new(-85, 130));
        soap.dispenserBlueLayer = blue;
        soap.dispenserWhiteLayer = white;
        soap.soapBubblePrefab = Bubble(game, blue, 46, default);
        game.handwashingWipe = AddTool<HandwashingWipe>(game, above, "Towel", CheckupArt.Towel, 320, new(0, 400), out _);
        Steps(game, bottle, CheckupArt.Foam, CheckupArt.Towel);
    }

    static UiRect Layer(CheckupOption option, string name) => option.group.Object.Require(name).Require<UiRect>();

    static T AddTool<T>(HandwashingController game, UiRect parent, string name, Texture texture, float size, Vector2 position,
        out UiRect look)
        where T : HandwashingTool, new()
    {
        var tool = parent.Add(name, new(size), position).Add<T>();
        tool.handwashingController = game;
        tool.centerPosition = position;
        look = tool.Require<UiRect>().AddImage("Look", texture, new(size)).Rect;
        return tool;
    }

    static HandwashingSoapBubble Bubble(HandwashingController game, UiRect parent, float size, Vector2 position)
    {
        var rect = parent.Add("Bubble", at: position);
        var bubble = rect.Add<HandwashingSoapBubble>();
        bubble.handwashingController = game;
        bubble.blueBubble = rect.Show("Rim", CheckupArt.Rim, new(size)).Rect;
        bubble.whiteBubble = rect.Show("Suds", CheckupArt.Suds, new(size)).Rect;
        rect.SetShown(false);
        return bubble;
    }

    static HandwashingHand Hand(HandwashingController game, string name, float side, Joint joint, HandwashingGerm germPrefab)
    {
        const float Unit = 200;
        Vector2[] spots =
            [new(-.4f, .95f), new(-.05f, 1.15f), new(.35f, 1.05f), new(.62f, .75f), new(-.8f, .25f), new(-.15f, .35f), new(.3f, .2f),
                new(0, -.3f)];
        var root = game.handsGroup.Add(name, new(400, 640), new(side * 225, 0));
        var hand = root.Add<HandwashingHand>();
        hand.handwashingController = game;
        hand.rect = root;
        hand.basePosition = root.AnchoredPosition;
        var posed = root.Add("Posed");
        posed.Follow(game.handsAnimator, joint);
        var skin = posed.Add("Skin");
        skin.Transform.LocalScale = new(side, 1, 1);
        (hand.handImage, hand.armImage) = skin.AddHand(Unit);
        posed.Add("Reach", new(400, 760), new(0, -80)).Add<UiImage>().Colour = Tint.Clear;

        Vector2 centre = new(0, 60);
        hand.bubbleHandPosition = posed.Add("Sticking point", at: centre);
        hand.blueLayer = posed.Add("Rims", at: centre);
        hand.whiteLayer = posed.Add("Suds", at: centre);
        var germs = hand.germController = game.handsGroup.Add("Germs").Add<HandwashingGermController>();
        germs.hand = hand;
        germs.germPrefab = germPrefab;
        foreach (var (i, position) in spots.Select(position => position * new Vector2(side, 1) * Unit).Index())
        {
            germs.positions.Add(posed.Add("Spot", at: position));
            hand.bubbles.Add(Bubble(game, hand.bubbleHandPosition, 150, .85f * position - centre));
            if (i % 2 == 0) hand.shines.Add(posed.Show("Shine", FireworkEffects.Twinkle, new(130), position).Rect);
        }
        return hand;
    }

    void Steps(HandwashingController game, params Texture[] icons)
    {
        var steps = game.handwashingPanel = game.Add<HandwashingPanel>();
        steps.handwashingController = game;
        steps.panelGroup = sheet.Add("Place of the steps", at: new(400, -20), anchor: new(0, .5f))
            .AddPanel("Steps", new(0x2F8FB8), new(270, 860)).Rect;
        steps.activeNumbers = [.. icons.Select(static (_, i) => CheckupArt.Number(i, isActive: true))];
        steps.inactiveNumbers = [.. icons.Select(static (_, i) => CheckupArt.Number(i, isActive: false))];
        foreach (var (i, icon) in icons.Index())
        {
            steps.icons.Add(steps.panelGroup.Show("Icon", icon, new(170), new(12, 270 - 270 * i)));
            steps.numbers.Add(steps.panelGroup.Show("Number", null, new(76), new(-85, 350 - 270 * i)));
        }
    }
}
