using static Mobbi.PlayHouse.HandwashingToys;
using Art = Mobbi.PlayHouse.HandwashingArt;

namespace Mobbi.PlayHouse;

/// <summary>Builds the two large hands that the player rubs together by dragging, with their dirt, bubbles, drops and sparkles.</summary>
sealed class HandsPrefab(HandwashingController game, UiRect root)
{
    public const float HandsY = -190;

    const float HandOffsetX = 200;

    /// <summary>Y coordinate of the palm in the model of the hand.</summary>
    const float PalmY = -.9f;

    /// <summary>Height of the area that is rendered to the texture of a hand, in model units.</summary>
    const float HandHeight = 4.8f;

    /// <summary>Adds the hands to the game.</summary>
    public void Build()
    {
        var hands = game.handsController;
        var spawner = game.bubbleSpawner;
        var touchArea = AddDraggableArea();
        hands.animator = root.Object.AddAnimator(HandwashingAnimators.Hands);
        hands.handVariants =
            [.. HandPoses.Select(static pose => CreateTexture(pose, new(0, PalmY), HandHeight, pixels: 320, heightToWidth: 2))];
        var left = AddHand(touchArea, Joint.HandLeft, side: -1);
        hands.leftHand = left.Hand;
        spawner.bubbleLParent = left.Bubbles;
        var right = AddHand(touchArea, Joint.HandRight, side: 1);
        hands.rightHand = right.Hand;
        spawner.bubbleRParent = right.Bubbles;
        spawner.splashSpawnPoint = root.AddBubbleParent("Splashed bubbles", new(0, HandsY + 100), scale: 6);
        spawner.bubbles = root.AddBubbles(44, Art.Bubble);
        AddDrops();
    }

    /// <summary>Adds the invisible touch area for dragging both hands.</summary>
    UiRect AddDraggableArea()
    {
        var area = root.AddTouchArea("Hands", new(900, 700), new(0, HandsY)).Rect;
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
        wrist.FollowJoint(game.handsController.animator, joint);
        var hand = wrist.AddPicture("Skin", game.handsController.handVariants[0], new(624, 1248));
        // The pivot is on the palm, to which the soap sticks.
        hand.Rect.Pivot = new(.5f, .5f - PalmY / HandHeight);
        hand.Rect.AnchoredPosition = default;
        hand.Transform.LocalScale = new(side, 1, 1);
        AddDirt(wrist, side);
        var wetness = wrist.AddPicture("Wet", Art.Wetness, new(340, 400), new(0, 20));
        game.waterPouring.wetHandsImages = [.. game.waterPouring.wetHandsImages, wetness];
        AddSparkles(wrist, side);
        return (hand, wrist.AddBubbleParent("Bubbles", new(25, 40), scale: 6));
    }

    void AddDirt(UiRect wrist, float side)
    {
        var spawner = game.bubbleSpawner;
        spawner.dirtImages =
        [
            .. spawner.dirtImages,
            wrist.AddPicture("Dirt", Art.Dirt, new(170), new(-30 * side, 40)),
            wrist.AddPicture("Dirt", Art.Dirt, new(110), new(55, -70)),
            wrist.AddPicture("Dirt", Art.Dirt, new(80), new(-40, -140 - 20 * side)),
        ];
    }

    void AddSparkles(UiRect wrist, float side)
    {
        Vector2 size = new(120);
        game.shine.shineImages =
        [
            .. game.shine.shineImages,
            wrist.AddPicture("Shine", Art.Sparkle, size, new(side * 110, 230)),
            wrist.AddPicture("Shine", Art.Sparkle, size, new(-side * 60, 60)),
            wrist.AddPicture("Shine", Art.Sparkle, size, new(side * 130, -80)),
        ];
    }

    /// <summary>Adds the water drops that run down and splash off the hands.</summary>
    void AddDrops()
    {
        var drops = game.waterDroplets;
        drops.dropletParentL = root.AddScaledParent("Drops", new(-150, -80), scale: 12);
        drops.dropletParentR = root.AddScaledParent("Drops", new(150, -80), scale: 12);
        drops.waterSpawnPoint = root.AddScaledParent("Splashed drops", new(0, -60), scale: 12);
        drops.ballDroplets = [.. Enumerable.Range(0, 50).Select(_ => AddDrop(Art.RoundDrops))];
        drops.tearDroplets = [.. Enumerable.Range(0, 30).Select(_ => AddDrop([Art.Teardrop]))];
    }

    Droplet AddDrop(Texture[] variants)
    {
        var image = root.AddPicture("Drop", variants[0], new(5));
        var drop = image.Add<Droplet>();
        drop.droplet = image;
        drop.droplets = variants;
        return drop;
    }
}
