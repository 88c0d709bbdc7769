using static Mobbi.PlayHouse.HandwashingToys;
using Art = Mobbi.PlayHouse.HandwashingArt;

namespace Mobbi.PlayHouse;

/// <summary>Builds the two large hands that the player rubs together by dragging, with their dirt, bubbles, drops and sparkles.</summary>
sealed class HandsPrefab(HandwashingController game, UiRect root)
{
    public const float HandsY = -190;

    const float HandOffsetX = 200;

    /// <summary>Y coordinate of the palm in the 3D model of the hand.</summary>
    const float PalmY = -.9f;

    /// <summary>Height of the area rendered to a hand texture, in model units.</summary>
    const float HandHeight = 4.8f;

    /// <summary>Image layers of a hand, which the game fades in and out during hand-washing.</summary>
    readonly record struct HandImages(UiImage Skin, UiImage[] Dirt, UiImage Wetness, UiImage[] Sparkles, BubbleParent Bubbles);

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
        var right = AddHand(touchArea, Joint.HandRight, side: 1);
        hands.leftHand = left.Skin;
        hands.rightHand = right.Skin;
        spawner.dirtImages = [.. left.Dirt, .. right.Dirt];
        spawner.bubbleLParent = left.Bubbles;
        spawner.bubbleRParent = right.Bubbles;
        game.waterPouring.wetHandsImages = [left.Wetness, right.Wetness];
        game.shine.shineImages = [.. left.Sparkles, .. right.Sparkles];
        spawner.splashSpawnPoint = root.AddBubbleParent("Splashed bubbles", new(0, HandsY + 100), scale: 6);
        spawner.bubbles = root.AddBubbles(44, Art.Bubble);
        AddDroplets();
    }

    /// <summary>Adds the invisible touch area that lets the player drag both hands.</summary>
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

    /// <summary>Adds a hand with its dirt, water drops and sparkles.</summary>
    /// <param name="side">-1 for the left hand, 1 for the right hand.</param>
    HandImages AddHand(UiRect parent, Joint joint, float side)
    {
        var wrist = parent.AddChild("Hand", Vector2.One, new(side * HandOffsetX, 0));
        wrist.FollowJoint(game.handsController.animator, joint);
        // The images are added from back to front.
        return new(
            AddSkin(wrist, side),
            AddDirt(wrist, side),
            wrist.AddPicture("Wet", Art.Wetness, new(340, 400), new(0, 20)),
            AddSparkles(wrist, side),
            wrist.AddBubbleParent("Bubbles", new(25, 40), scale: 6));
    }

    UiImage AddSkin(UiRect wrist, float side)
    {
        var skin = wrist.AddPicture("Skin", game.handsController.handVariants[0], new(624, 1248));
        // The pivot is on the palm, to which the soap sticks.
        skin.Rect.Pivot = new(.5f, .5f - PalmY / HandHeight);
        skin.Rect.AnchoredPosition = default;
        skin.Transform.LocalScale = new(side, 1, 1);
        return skin;
    }

    static UiImage[] AddDirt(UiRect wrist, float side) =>
    [
        wrist.AddPicture("Dirt", Art.Dirt, new(170), new(-30 * side, 40)),
        wrist.AddPicture("Dirt", Art.Dirt, new(110), new(55, -70)),
        wrist.AddPicture("Dirt", Art.Dirt, new(80), new(-40, -140 - 20 * side)),
    ];

    static UiImage[] AddSparkles(UiRect wrist, float side)
    {
        Vector2 size = new(120);
        return
        [
            wrist.AddPicture("Shine", Art.Sparkle, size, new(side * 110, 230)),
            wrist.AddPicture("Shine", Art.Sparkle, size, new(-side * 60, 60)),
            wrist.AddPicture("Shine", Art.Sparkle, size, new(side * 130, -80)),
        ];
    }

    /// <summary>Adds the water drops that run down and splash off the hands.</summary>
    void AddDroplets()
    {
        var waterDroplets = game.waterDroplets;
        waterDroplets.dropletParentL = root.AddScaledParent("Drops", new(-150, -80), scale: 12);
        waterDroplets.dropletParentR = root.AddScaledParent("Drops", new(150, -80), scale: 12);
        waterDroplets.waterSpawnPoint = root.AddScaledParent("Splashed drops", new(0, -60), scale: 12);
        waterDroplets.ballDroplets = [.. Enumerable.Range(0, 50).Select(_ => AddDroplet(Art.RoundDrops))];
        waterDroplets.tearDroplets = [.. Enumerable.Range(0, 30).Select(_ => AddDroplet([Art.Teardrop]))];
    }

    Droplet AddDroplet(Texture[] variants)
    {
        var image = root.AddPicture("Drop", variants[0], new(5));
        var droplet = image.Add<Droplet>();
        droplet.droplet = image;
        droplet.droplets = variants;
        return droplet;
    }
}
