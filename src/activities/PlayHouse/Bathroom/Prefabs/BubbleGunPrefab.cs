namespace Mobbi.PlayHouse;

/// <summary>
/// Prefab of an invisible soap bubble emitter, with nozzles at the cabinet and the bathtub, and an object pool for the bubbles.
/// </summary>
static class BubbleGunPrefab
{
    static readonly Clip wobbling =
        Clip.Loop("Wobbling", seconds: 1, static (pose, t) => pose.Squash(Joint.Root, .07f * Curves.SineWave(t, 1)));

    static readonly AnimatorController bubbleController =
        new("Bubble", new AnimatorLayer("All", AnimatorState.Else(wobbling) with { SpeedParameter = "wobbleSpeed" }))
        {
            Floats = ["wobbleSpeed = 1"],
        };

    /// <summary>Adds the soap bubble emitter to the bathroom.</summary>
    public static BathroomBubbleGun AddTo(HouseRoom scene)
    {
        var gun = scene.Add("Bubble gun", angles: new(-32, 172, 0)).Add<BathroomBubbleGun>();
        gun.squirtRate = 30;
        // Enough for bubbles to drift for a few seconds before they are reused, even if the player keeps opening the cabinet.
        gun.bubblePoolSize = 120;
        gun.squirters =
        [
            scene.AddMarker("Nozzle", new(.75f, 2.3f, .3f)),
            scene.AddMarker("Nozzle", new(3.6f, .9f, .3f)),
            scene.AddMarker("Nozzle", new(1.3f, .9f, .3f)),
        ];
        gun.bubbleBurstClip = HouseSounds.GetClip("blip");
        gun.shootClips = HouseSounds.GetClipVariants("bubbles");
        gun.Bubbles = [.. Enumerable.Range(0, gun.bubblePoolSize).Select(_ => AddBubble(scene, gun))];
        return gun;
    }

    static BathroomBubbles AddBubble(HouseRoom scene, BathroomBubbleGun gun)
    {
        var sceneObject = scene.Add("Bubble");
        sceneObject.IsActive = false;
        sceneObject.Layer = BathroomBubbles.Layer;
        sceneObject.Add<SphereCollider>(static collider =>
        {
            collider.Radius = 3.6f;
            collider.IsTrigger = true;
        });
        var visual = sceneObject.AddChild("Look");
        var bubble = sceneObject.Add<BathroomBubbles>();
        bubble.bubbleGun = gun;
        bubble.animator = visual.AddAnimator(bubbleController);
        bubble.spriteRenderer = visual.Add<SpriteRenderer>(static sprite =>
        {
            sprite.Texture = ParticleArt.Bubble;
            sprite.Size = new(7);
        });
        return bubble;
    }
}
