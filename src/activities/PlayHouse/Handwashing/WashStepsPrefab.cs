using static Mobbi.PlayHouse.HandwashingToys;
using Art = Mobbi.PlayHouse.HandwashingArt;

namespace Mobbi.PlayHouse;

/// <summary>Builds the props for the five steps of the hand-washing game, such as the soap, and the panel that shows the steps.</summary>
sealed class WashStepsPrefab(HandwashingController game, UiRect root)
{
    readonly Texture tap = CreateTexture(Tap, centre: new(0, .9f), height: 2.2f, pixels: 320);
    readonly Texture handle = CreateTexture(TapHandle, centre: default, height: 2.2f, pixels: 192);
    readonly Texture bottle = CreateTexture(SoapBottle, centre: new(0, 1), height: 2.2f, pixels: 320);
    readonly Texture towel = CreateTexture(FoldedTowel, centre: new(0, .95f), height: 2.2f, pixels: 320);

    /// <summary>Adds the water taps, the soap, the towel and the panel to the game.</summary>
    public void Build()
    {
        var water = game.waterPouring;
        var soapParent = root.AddBubbleParent("Soap blobs", default, scale: 1);
        var wetTap = AddWaterTap("Wet");
        water.activeInteractionWet = wetTap.Target;
        water.wetAnimator = wetTap.Handle;
        var rinseTap = AddWaterTap("Rinse");
        water.activeInteractionRinse = rinseTap.Target;
        water.rinseAnimator = rinseTap.Handle;
        var rubbing = root.AddTouchArea("Rub", new(340), new(0, 500));
        rubbing.Rect.AddPicture("Foam", FoamArt.Heaps[0], new(340));
        var soap = AddSoapBottle(soapParent);
        var towelRail = AddTowelRail();

        var board = root.AddPanel("Steps", Palette.Milk, new(290, 1130), new(175, -140), anchor: new(0, .5f)).Rect;
        game.panel.steps =
        [
            AddStep(board, number: 1, wetTap.Target, Art.Teardrop),
            AddStep(board, number: 2, soap, bottle),
            AddStep(board, number: 3, rubbing, FoamArt.Heaps[2]) with { DimmedIconAlpha = 125 / 255f },
            AddStep(board, number: 4, rinseTap.Target, tap),
            AddStep(board, number: 5, towelRail, towel),
        ];
    }

    (UiImage Target, Animator Handle) AddWaterTap(string name)
    {
        var target = root.AddTouchArea(name, new(640, 500), new(0, 490));
        target.Add<PointerRelay>().Up = _ => game.StageInteraction();
        target.Rect.AddPicture("Tap", tap, new(500));
        var rightHandle = target.Rect.AddPicture("Handle", handle, new(300), new(250, 45));
        var animator = rightHandle.Animate(HandwashingAnimators.Handle);
        var leftHandle = target.Rect.AddPicture("Handle", handle, new(300), new(-250, 45));
        leftHandle.FollowJoint(animator, HandwashingAnimators.RootJoint);
        return (target, animator);
    }

    UiImage AddSoapBottle(BubbleParent blobParent)
    {
        var target = root.AddTouchArea("Soap", new(480, 540), new(0, 390));
        var image = target.Rect.AddPicture("Bottle", bottle, new(540));
        var soap = target.Add<Soap>();
        game.soap = soap;
        soap.game = game;
        soap.animator = image.Animate(HandwashingAnimators.Bottle);
        soap.activeInteraction = target;
        soap.soapSpawnParent = blobParent;
        soap.soapBubbles = root.AddBubbles(count: 14, Art.SoapBlobs[0]);
        soap.soapVariants = Art.SoapBlobs;
        soap.spawnPoint = image.Rect.AddChild("Nozzle", Vector2.One, new(0, -260)).Transform;
        soap.soapSqueeze = HouseSounds.GetClip("squeeze");
        return target;
    }

    UiImage AddTowelRail()
    {
        var target = root.AddTouchArea("Dry", Vector2.One, new(330, 420));
        var image = target.Rect.AddImage("Towel", towel, new(520));
        game.towel = image.Add<Towel>();
        game.towel.game = game;
        game.towel.towelImage = image;
        game.towel.handsCenterPoint = root.AddChild("Hands centre", Vector2.One, new(0, HandsPrefab.HandsY + 40)).Transform;
        game.towel.towelDry = HouseSounds.GetClip("cloth_movement_loop");
        game.towel.towelSpawn = HouseSounds.GetClip("swish");
        return target;
    }

    /// <summary>Adds the number and the icon of a step to the panel of the hand-washing game.</summary>
    /// <param name="target">Image that the player touches in this step.</param>
    static WashStep AddStep(UiRect board, int number, UiImage target, Texture icon)
    {
        const float StepDistance = 215;
        float y = 440 - StepDistance * (number - 1);
        var activeNumber = StepNumber.CreateActive(number);
        var inactiveNumber = StepNumber.CreateInactive(number);
        var numberImage = board.AddPicture("Number", inactiveNumber, new(76), new(-84, y));
        var iconImage = board.AddPicture("Icon", icon, new(150), new(42, y));
        return new(target, numberImage, iconImage, activeNumber, inactiveNumber, HouseSounds.GetClip($"star_0{number}"));
    }
}
