using Toybox.Toys.Cards;
using Toybox.Toys.Effects;
using static Mobbi.DoctorDoctor.CheckupEyeTestController;
using static Mobbi.DoctorDoctor.CheckupHearingCard;

namespace Mobbi.DoctorDoctor;

/// <summary>Builder for the clipboard and the canvas panels of the medical checks.</summary>
sealed class CheckupLayout
{
    static readonly Vector2 rightEdge = new(1, .5f);
    static readonly Vector2 panelSize = new(940, 1300);
    static readonly Vector2 shownPosition = new(-235, -20);

    /// <summary>Centre of the soap bubbles on a hand, in canvas units from the centre of the palm.</summary>
    static readonly Vector2 bubbleCentre = new(0, 60);

    /// <summary>Positions of the germs on the right hand, in units of the hand's model.</summary>
    static readonly Vector2[] germSpots =
    [
        new(-.4f, .95f), new(-.05f, 1.15f), new(.35f, 1.05f), new(.62f, .75f),
        new(-.8f, .25f), new(-.15f, .35f), new(.3f, .2f), new(0, -.3f),
    ];

    readonly CheckupSceneController room;
    readonly UiRect sheet;
    readonly UiRect entries;
    readonly BackgroundFade fade;
    readonly ChildHands[] hands = [.. DDPatientSelector.Children.Select(CheckupArt.CreateHands)];

    public CheckupLayout(CheckupSceneController room, UiRect sheet)
    {
        this.room = room;
        this.sheet = sheet;
        fade = AddDimmer(sheet);
        var clipboard = AddClipboard();
        entries = clipboard.group.AddChild("Entries", new(720, 930), new(-9, 45));
        entries.Add<UiColumn>();
        AddSignature(clipboard);
    }

    static BackgroundFade AddDimmer(UiRect sheet)
    {
        var dimmer = sheet.AddPicture("Veil", texture: null, default);
        dimmer.Rect.FillParent();
        dimmer.Colour = Palette.Night;
        return dimmer.Add<BackgroundFade>();
    }

    CheckupClipboard AddClipboard()
    {
        var clipboard = sheet.AddChild("Clipboard's hook").Add<CheckupClipboard>();
        room.checkupClipboard = clipboard;
        clipboard.baseRevealPosition = shownPosition with { Y = 0 };
        clipboard.baseHiddenPosition = new(1150, 0);
        clipboard.group = sheet.AddChild("Clipboard", new(900, 1422), anchor: rightEdge);
        clipboard.group.AddPicture("Board", CheckupArt.Board, clipboard.group.Size);
        return clipboard;
    }

    static void AddSignature(CheckupClipboard clipboard)
    {
        clipboard.signature = clipboard.group.AddPicture("Signature", CheckupArt.Signature, new(440, 132), new(90, -510));
        clipboard.signatureCover = clipboard.group.AddPicture("Cover", texture: null, new(450, 126), new(90, -504));
        clipboard.signatureCover.Colour = Palette.Milk;
        clipboard.signatureCover.FillOrigin = UiFill.Right;
    }

    /// <summary>Adds a medical check: its entry on the clipboard, and the panel on which the player plays it.</summary>
    /// <param name="panelColour">Background colour of the panel. Null for a check that takes place in the room, not on a panel.</param>
    public CheckupOption AddOption(string name, Texture leftIcon, Texture rightIcon, Colour entryColour, Colour? panelColour)
    {
        var option = sheet.AddChild($"{name} check").Add<CheckupOption>();
        option.baseRevealPosition = shownPosition;
        AddEntry(option, name, leftIcon, rightIcon, entryColour);
        AddPanel(option, name, panelColour);
        room.options.Add(option);
        return option;
    }

    public void AddBloodPressure()
    {
        const int MaxPumps = 5;
        var option = AddOption("Blood pressure", CheckupArt.Dial, CheckupArt.Cuff, new(0xFFD9DE), new(0xFFE3DC));
        var game = option.Add<BloodPressureController>();
        game.option = option;
        game.childHands = hands;
        game.armAnimator = game.Object.AddCanvasAnimator(CheckupAnimators.Arm);
        game.armbandScaleValues = [.. Enumerable.Range(0, MaxPumps + 1).Select(GetArmbandScale)];
        game.armGroup = GetLayer(option, "Play").AddChild("Arm group");
        var hose = game.armGroup.AddPicture("Hose", CheckupArt.Hose, new(900), new(0, 130));
        AddArm(game);
        AddDial(game);
        AddPump(game);
        hose.Rect.FollowJoint(game.pump.bubbleAnimator);

        static Vector3 GetArmbandScale(int pumpCount) => new(1 + .05f * pumpCount, 1 + .13f * pumpCount, 1);
    }

    static void AddArm(BloodPressureController game)
    {
        var arm = game.armGroup.AddChild("Arm", position: new(400, -380));
        arm.FollowJoint(game.armAnimator);
        var horizontalArm = arm.AddChild("Lying", position: new(-590, 0));
        horizontalArm.SetTilt(90);
        (game.handImage, game.armImage) = horizontalArm.AddHand(175);
        game.armband = arm.AddPicture("Armband", CheckupArt.Cuff, new(300, 260), new(-200, 12)).Rect;
    }

    static void AddDial(BloodPressureController game)
    {
        var dial = game.armGroup.AddImage("Dial", CheckupArt.Dial, new(480), new(170, 320));
        dial.Add<BloodPressureDial>().bloodPressureController = game;
        game.arrow = dial.Rect.AddPicture("Needle", CheckupArt.Needle, new(480)).Rect;
    }

    static void AddPump(BloodPressureController game)
    {
        var bulb = game.armGroup.AddChild("Bulb", position: new(-235, 70));
        bulb.FollowJoint(game.armAnimator, CheckupAnimators.Bulb);
        game.pump = bulb.AddImage("Pump", CheckupArt.Bulb, new(340, 442)).Add<BloodPressurePump>();
        game.pump.bloodPressureController = game;
        game.pump.bubbleAnimator = game.Object.AddChild("Hose").AddCanvasAnimator(CheckupAnimators.Tube);
    }

    public void AddEyeTest()
    {
        var option = AddOption("Eye test", CheckupArt.Eye, SvgPictures.Render(Toy.Umbrella()), new(0xD2EEFB), Palette.Milk);
        var game = option.Add<CheckupEyeTestController>();
        game.option = option;
        game.iconTypeReferences =
        [
            new(IconTypes.Umbrella, SvgPictures.Render(Toy.Umbrella(Palette.Ocean, Palette.Sky))),
            new(IconTypes.House, SvgPictures.Render(Toy.House())),
            new(IconTypes.Apple, SvgPictures.Render(Toy.Apple(Palette.Lime))),
            new(IconTypes.Star, SvgPictures.Render(Toy.GoldStar())),
            new(IconTypes.Raspberry, SvgPictures.Render(Toy.Raspberry())),
        ];
        game.promptGroup = GetLayer(option, "Behind").AddPicture("Bubble", CheckupArt.SpeechBubble, new(440)).Rect;
        game.prompt = game.promptGroup.AddPicture("Wanted", texture: null, new(250), new(-22, 0));
        AddChartRow(iconCount: 2, iconSize: 320, y: 430);
        AddChartRow(iconCount: 2, iconSize: 270, y: 110);
        AddChartRow(iconCount: 3, iconSize: 240, y: -180);
        AddChartRow(iconCount: 4, iconSize: 195, y: -450);

        void AddChartRow(int iconCount, float iconSize, float y)
        {
            for (int i = 0; i < iconCount; i++)
            {
                Vector2 position = new((i - (iconCount - 1) / 2f) * iconSize * 1.13f, y);
                game.icons.Add(AddEyeTestIcon(game, iconSize, position));
            }
        }
    }

    public void AddHearing()
    {
        var option = AddOption("Hearing", CheckupArt.Ear, CheckupArt.Note, new(0xE8DAF7), new(0x78C8F0));
        var game = option.Add<CheckupHearingController>();
        game.option = option;
        game.particles = game.Require<UiRect>().AddParticleEffect(ParticleEffect.Stars);
        GetLayer(option, "Play").AddPicture("Meadow", CheckupArt.Meadow, panelSize);
        var table = GetLayer(option, "Play").AddChild("Cards", new(1200, 1536), new(0, -40));
        table.SetScale(.79f);
        game.cardContainer = table.Add<CardTable>();
        game.allCardData.Add(new(CardFrontImage: null, CardAnimal.None, CardType.Target));
        foreach (var animal in Enum.GetValues<CardAnimal>()[1..])
        {
            string toyName = animal == CardAnimal.Chicken ? "hen" : animal.ToString();
            game.allCardData.Add(new(SvgPictures.Render(Toy.Animal(toyName)), animal, CardType.Animal));
            game.allCardData.Add(new(CheckupArt.Note, animal, CardType.Sound));
        }
    }

    public void AddHandwashing()
    {
        var bottle = new Portrait(Toy.SoapBottle(Palette.Honey)) { Yaw = 0, Pitch = 0, Width = 320 }.CreateTexture();
        Colour[] germColours = [Palette.Lime, Palette.Plum, Palette.Leaf];
        Texture[] germs = [.. germColours.Select(static colour => SvgPictures.Render(Toy.Germ(colour), pixels: 192))];
        var option = AddOption("Hand washing", bottle, germs[0], new(0xDDF3CF), new(0x6CC8E8));
        var game = option.Add<HandwashingController>();
        game.option = option;
        game.childHands = hands;
        game.handsAnimator = game.Object.AddCanvasAnimator(CheckupAnimators.Hands);
        var handLayer = GetLayer(option, "Play");
        var toolLayer = GetLayer(option, "Above");
        game.soapBubbleBackgroundGroup = handLayer.AddPicture("Foam", CheckupArt.Foam, new(900), new(0, -90)).Rect;
        game.handsGroup = handLayer.AddChild("Hands", position: new(0, -190));
        var germPrefab = AddGermPrefab(handLayer, germs);
        game.leftHandwashingHand = AddHandwashingHand(game, "Left hand", side: -1, Joint.HandLeft, germPrefab);
        game.rightHandwashingHand = AddHandwashingHand(game, "Right hand", side: 1, Joint.HandRight, germPrefab);
        game.bubbleParticleSystem = toolLayer.AddParticleEffect(ParticleEffect.Bubbles, new(0, -150), scale: 1.5f);
        AddSoap(game, toolLayer, bottle);
        game.handwashingWipe = AddTool<HandwashingWipe>(game, toolLayer, "Towel", CheckupArt.Towel, size: 320, new(0, 400)).Tool;
        AddStepPanel(game, bottle, CheckupArt.Foam, CheckupArt.Towel);
    }

    void AddEntry(CheckupOption option, string name, Texture leftIcon, Texture rightIcon, Colour colour)
    {
        option.clipboardOption = entries.AddChild(name, new(720, 310));
        option.clipboardOption.RequestedHeight = 310;
        var entry = option.clipboardOption.AddPanel($"{name} on the clipboard", colour, new(720, 285));
        entry.Add<UiButton>().Clicked += () => room.SetSelectedOption(option);
        option.clipboardLeftIcon = entry.Rect.AddPicture("Left icon", leftIcon, new(220), new(-225, 8)).Rect;
        option.clipboardRightIcon = entry.Rect.AddPicture("Right icon", rightIcon, new(220), new(0, 8)).Rect;
        var arrow = entry.Rect.AddPicture("Arrow", UiTextures.Disc, new(160), new(240, 8));
        arrow.Colour = Palette.Carrot;
        arrow.Rect.AddPicture("Sign", UiTextures.Arrow, new(95), new(0, 4));
        option.iconArrow = arrow.Rect;
        option.tickBox = entry.Rect.AddPicture("Tick", CheckupArt.Tick, new(200), new(235, 8)).Rect;
    }

    void AddPanel(CheckupOption option, string name, Colour? colour)
    {
        var panel = sheet.AddChild($"{name} panel", panelSize, anchor: rightEdge);
        option.group = panel;
        panel.AddChild("Behind");
        if (colour is { } panelColour)
        {
            option.backgroundFade = fade;
            panel.AddPanel("Frame", Palette.Milk, panelSize + new Vector2(50));
            panel.AddPanel("Plate", panelColour, panelSize);
        }
        panel.AddChild("Play", panelSize - new Vector2(12, 28), new(0, 4)).Add<UiMask>().Radius = 28;
        panel.AddChild("Above", panelSize);
        var close = panel.AddRoundButton("Close", UiTextures.Cross, Palette.Poppy, size: 160, new(430, 630));
        option.closeButton = option.Add<CloseButton>();
        option.closeButton.closeGroup = close.Rect;
        close.Clicked += option.closeButton.CloseClick;
    }

    /// <summary>Returns a layer of a medical check's panel: "Behind" the panel, "Play" within its frame, or "Above" the frame.</summary>
    static UiRect GetLayer(CheckupOption option, string name) => option.group.Object.Require(name).Require<UiRect>();

    static CheckupEyeTestIcon AddEyeTestIcon(CheckupEyeTestController game, float size, Vector2 position)
    {
        var faintImage = GetLayer(game.option, "Play").AddImage("Picture on the chart", CheckupArt.Eye, new(size), position);
        faintImage.Colour = new RgbaColour(.6f, .62f, .7f, Alpha: .36f);
        // Random taps on the picture do not delay the hint.
        faintImage.Add<IdleTimerExempt>();
        var icon = faintImage.Add<CheckupEyeTestIcon>();
        icon.checkupEyeTest = game;
        icon.iconEmptyImage = faintImage;
        icon.iconImage = faintImage.Rect.AddPicture("Coloured", texture: null, new(size));
        return icon;
    }

    static HandwashingGerm AddGermPrefab(UiRect parent, Texture[] pictures)
    {
        var germ = parent.AddChild("Germ", new(120)).Add<HandwashingGerm>();
        germ.image = germ.Require<UiRect>().AddImage("Look", pictures[0], new(120));
        germ.germSprites = pictures;
        germ.SetShown(false);
        return germ;
    }

    static void AddSoap(HandwashingController game, UiRect parent, Texture bottle)
    {
        var rimLayer = parent.AddChild("Falling rims");
        var sudsLayer = parent.AddChild("Falling suds");
        var (soap, bottleRect) = AddTool<HandwashingSoap>(game, parent, "Soap", bottle, size: 400, new(-20, 290));
        game.handwashingSoap = soap;
        soap.soapAnimator = game.Object.AddChild("Squeezing").AddCanvasAnimator(CheckupAnimators.Soap);
        bottleRect.FollowJoint(soap.soapAnimator);
        soap.pumpSpoutPosition = bottleRect.AddChild("Spout", position: new(-85, 130));
        soap.dispenserBlueLayer = rimLayer;
        soap.dispenserWhiteLayer = sudsLayer;
        soap.soapBubblePrefab = AddBubble(game, rimLayer, size: 46, position: default);
    }

    static (T Tool, UiRect Image) AddTool<T>(HandwashingController game, UiRect parent, string name, Texture texture, float size,
        Vector2 position)
        where T : HandwashingTool, new()
    {
        var tool = parent.AddChild(name, new(size), position).Add<T>();
        tool.handwashingController = game;
        tool.centerPosition = position;
        var image = tool.Require<UiRect>().AddImage("Look", texture, new(size));
        return (tool, image.Rect);
    }

    static HandwashingSoapBubble AddBubble(HandwashingController game, UiRect parent, float size, Vector2 position)
    {
        var rect = parent.AddChild("Bubble", position: position);
        var bubble = rect.Add<HandwashingSoapBubble>();
        bubble.handwashingController = game;
        bubble.blueBubble = rect.AddPicture("Rim", CheckupArt.Rim, new(size)).Rect;
        bubble.whiteBubble = rect.AddPicture("Suds", CheckupArt.Suds, new(size)).Rect;
        rect.SetShown(false);
        return bubble;
    }

    /// <summary>Adds one of the patient's hands for the hand washing check, with its germs, bubbles and sparkles.</summary>
    /// <param name="side">-1 for the left hand, 1 for the right hand.</param>
    static HandwashingHand AddHandwashingHand(HandwashingController game, string name, float side, Joint joint, HandwashingGerm germPrefab)
    {
        const float Unit = 200;
        var root = game.handsGroup.AddChild(name, size: new(400, 640), position: new(side * 225, 0));
        var hand = root.Add<HandwashingHand>();
        hand.handwashingController = game;
        hand.rect = root;
        hand.basePosition = root.AnchoredPosition;
        var animatedPart = root.AddChild("Posed");
        animatedPart.FollowJoint(game.handsAnimator, joint);
        var skin = animatedPart.AddChild("Skin");
        skin.Transform.LocalScale = new(side, 1, 1);
        (hand.handImage, hand.armImage) = skin.AddHand(Unit);
        animatedPart.AddChild("Reach", new(400, 760), new(0, -80)).Add<UiImage>().Colour = RgbaColour.Clear;

        AddBubbleLayers(hand, animatedPart);
        hand.germController = game.handsGroup.AddChild("Germs").Add<HandwashingGermController>();
        hand.germController.hand = hand;
        hand.germController.germPrefab = germPrefab;
        foreach (var (i, spot) in germSpots.Index())
        {
            bool hasShine = i % 2 == 0;
            AddGermSpot(spot * new Vector2(side, 1) * Unit, hasShine);
        }
        return hand;

        // Adds a place for a germ, with the soap bubble that covers it and the sparkle that appears there when the hand is clean.
        void AddGermSpot(Vector2 position, bool hasShine)
        {
            hand.germController.positions.Add(animatedPart.AddChild("Spot", position: position));
            hand.bubbles.Add(AddBubble(game, hand.bubbleHandPosition, size: 150, .85f * position - bubbleCentre));
            if (hasShine) hand.shines.Add(animatedPart.AddPicture("Shine", FireworkEffects.Twinkle, new(130), position).Rect);
        }
    }

    static void AddBubbleLayers(HandwashingHand hand, UiRect parent)
    {
        hand.bubbleHandPosition = parent.AddChild("Sticking point", position: bubbleCentre);
        hand.blueLayer = parent.AddChild("Rims", position: bubbleCentre);
        hand.whiteLayer = parent.AddChild("Suds", position: bubbleCentre);
    }

    void AddStepPanel(HandwashingController game, params Texture[] icons)
    {
        const float StepHeight = 270;
        var panel = game.Add<HandwashingPanel>();
        game.handwashingPanel = panel;
        panel.handwashingController = game;
        var anchor = sheet.AddChild("Place of the steps", position: new(400, -20), anchor: new(0, .5f));
        panel.panelGroup = anchor.AddPanel("Steps", new(0x2F8FB8), new(270, 860)).Rect;
        panel.activeNumbers = [.. icons.Select(static (_, i) => CheckupArt.CreateNumber(i, isActive: true))];
        panel.inactiveNumbers = [.. icons.Select(static (_, i) => CheckupArt.CreateNumber(i, isActive: false))];
        foreach (var (i, icon) in icons.Index())
        {
            panel.icons.Add(panel.panelGroup.AddPicture("Icon", icon, new(170), new(12, 270 - StepHeight * i)));
            panel.numbers.Add(panel.panelGroup.AddPicture("Number", texture: null, new(76), new(-85, 350 - StepHeight * i)));
        }
    }
}
