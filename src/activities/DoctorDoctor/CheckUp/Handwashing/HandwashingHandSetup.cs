using Toybox.Toys.Effects;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the patient's hands to the hand-washing check.</summary>
static class HandwashingHandSetup
{
    /// <summary>Canvas units per unit of the hand's model.</summary>
    const float PixelsPerUnit = 200;

    /// <summary>Centre of the soap bubbles on a hand, relative to the centre of the palm, in canvas units.</summary>
    static readonly Vector2 bubbleCentre = new(0, 60);

    /// <summary>Germ positions on the right hand, in units of the hand's model.</summary>
    static readonly Vector2[] germSpots =
    [
        new(-.4f, .95f), new(-.05f, 1.15f), new(.35f, 1.05f), new(.62f, .75f),
        new(-.8f, .25f), new(-.15f, .35f), new(.3f, .2f), new(0, -.3f),
    ];

    /// <summary>Adds one of the patient's hands to the hand-washing check, with its germs, bubbles and sparkles.</summary>
    /// <param name="side">-1 for the left hand, 1 for the right hand.</param>
    public static HandwashingHand AddHand(this HandwashingController controller, string name, float side, Joint joint,
        HandwashingGerm germPrefab)
    {
        var root = controller.handsGroup.AddChild(name, size: new(400, 640), position: new(side * 225, 0));
        var hand = root.Add<HandwashingHand>();
        hand.handwashingController = controller;
        hand.rect = root;
        hand.basePosition = root.AnchoredPosition;
        var animatedPart = root.AddChild("Posed");
        animatedPart.FollowJoint(controller.handsAnimator, joint);
        AddSkin(hand, animatedPart, side);
        AddBubbleLayers(hand, animatedPart);
        AddGerms(hand, animatedPart, side, germPrefab);
        return hand;
    }

    static void AddSkin(HandwashingHand hand, UiRect parent, float side)
    {
        var skin = parent.AddChild("Skin");
        skin.Transform.LocalScale = new(side, 1, 1);
        (hand.handImage, hand.armImage) = skin.AddHand(PixelsPerUnit);
        parent.AddChild("Reach", new(400, 760), new(0, -80)).Add<UiImage>().Colour = RgbaColour.Clear;
    }

    static void AddGerms(HandwashingHand hand, UiRect parent, float side, HandwashingGerm germPrefab)
    {
        var controller = hand.handwashingController;
        hand.germController = controller.handsGroup.AddChild("Germs").Add<HandwashingGermController>();
        hand.germController.hand = hand;
        hand.germController.germPrefab = germPrefab;
        foreach (var (i, spot) in germSpots.Index())
        {
            bool hasShine = i % 2 == 0;
            AddGermSpot(spot * new Vector2(side, 1) * PixelsPerUnit, hasShine);
        }

        // Adds a place for a germ, with the soap bubble that covers it and the sparkle that appears there when the hand is clean.
        void AddGermSpot(Vector2 position, bool hasShine)
        {
            hand.germController.positions.Add(parent.AddChild("Spot", position: position));
            hand.bubbles.Add(controller.AddBubble(hand.bubbleHandPosition, size: 150, .85f * position - bubbleCentre));
            if (hasShine) hand.shines.Add(parent.AddPicture("Shine", FireworkEffects.Twinkle, new(130), position).Rect);
        }
    }

    static void AddBubbleLayers(HandwashingHand hand, UiRect parent)
    {
        hand.bubbleHandPosition = parent.AddChild("Sticking point", position: bubbleCentre);
        hand.blueLayer = parent.AddChild("Rims", position: bubbleCentre);
        hand.whiteLayer = parent.AddChild("Suds", position: bubbleCentre);
    }
}
