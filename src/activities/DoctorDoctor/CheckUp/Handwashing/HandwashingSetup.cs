using Toybox.Toys.Effects;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the hand-washing check to the check-up scene.</summary>
static class HandwashingSetup
{
    /// <summary>Adds the patient's hands with their germs, the soap dispenser, the towel, and the panel with the three steps.</summary>
    public static void AddHandwashing(this CheckupLayout layout)
    {
        var bottle = new Portrait(Toy.SoapBottle(Palette.Honey)) { Yaw = 0, Pitch = 0, Width = 320 }.CreateTexture();
        Colour[] germColours = [Palette.Lime, Palette.Plum, Palette.Leaf];
        Texture[] germs = [.. germColours.Select(static colour => SvgPictures.Render(Toy.Germ(colour), pixels: 192))];
        var option = layout.AddOption("Hand washing", bottle, germs[0], new(0xDDF3CF), new(0x6CC8E8));
        var controller = option.Add<HandwashingController>();
        controller.option = option;
        controller.childHands = layout.Hands;
        controller.handsAnimator = controller.Object.AddCanvasAnimator(CheckupAnimators.Hands);
        var handLayer = option.GetLayer("Play");
        var toolLayer = option.GetLayer("Above");
        controller.soapBubbleBackgroundGroup = handLayer.AddPicture("Foam", HandwashingArt.Foam, new(900), new(0, -90)).Rect;
        controller.handsGroup = handLayer.AddChild("Hands", position: new(0, -190));
        var germPrefab = AddGermPrefab(handLayer, germs);
        controller.leftHandwashingHand = controller.AddHand("Left hand", side: -1, Joint.HandLeft, germPrefab);
        controller.rightHandwashingHand = controller.AddHand("Right hand", side: 1, Joint.HandRight, germPrefab);
        controller.bubbleParticleSystem = toolLayer.AddParticleEffect(ParticleEffect.Bubbles, new(0, -150), scale: 1.5f);
        controller.AddSoap(toolLayer, bottle);
        var (towel, _) = controller.AddTool<HandwashingWipe>(toolLayer, "Towel", HandwashingArt.Towel, size: 320, new(0, 400));
        controller.handwashingWipe = towel;
        AddStepPanel(controller, layout.AddLeftSideRect("Step panel area"), bottle, HandwashingArt.Foam, HandwashingArt.Towel);
    }

    static HandwashingGerm AddGermPrefab(UiRect parent, Texture[] pictures)
    {
        var germ = parent.AddChild("Germ", new(120)).Add<HandwashingGerm>();
        germ.image = germ.Require<UiRect>().AddImage("Look", pictures[0], new(120));
        germ.germSprites = pictures;
        germ.SetShown(false);
        return germ;
    }

    static void AddStepPanel(HandwashingController controller, UiRect place, params Texture[] icons)
    {
        const float StepHeight = 270;
        var panel = controller.Add<HandwashingPanel>();
        controller.handwashingPanel = panel;
        panel.handwashingController = controller;
        panel.panelGroup = place.AddPanel("Steps", new(0x2F8FB8), new(270, 860)).Rect;
        panel.activeNumbers = [.. icons.Select(static (_, i) => HandwashingArt.CreateNumber(i, isActive: true))];
        panel.inactiveNumbers = [.. icons.Select(static (_, i) => HandwashingArt.CreateNumber(i, isActive: false))];
        foreach (var (i, icon) in icons.Index())
        {
            panel.icons.Add(panel.panelGroup.AddPicture("Icon", icon, new(170), new(12, 270 - StepHeight * i)));
            panel.numbers.Add(panel.panelGroup.AddPicture("Number", texture: null, new(76), new(-85, 350 - StepHeight * i)));
        }
    }
}
