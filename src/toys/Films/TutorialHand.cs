namespace Toybox.Toys.Films;

using static Toybox.Curves;
using static Toybox.Toys.Films.WelcomeTimes;

/// <summary>Animated hand in the welcome video that demonstrates dragging, tapping and swiping. Taps show an expanding ring.</summary>
sealed class TutorialHand
{
    /// <summary>
    /// How far the hand is moved towards the camera to stay in front of the scene, as a fraction of its distance from the camera.
    /// </summary>
    const float Nearness = .35f;
    const float TapApproachStart = TapStart - 1;
    const float SwipeApproachStart = SwipeStart - .8f;

    static readonly Vector3 offScreen = new(6, -3, -9);

    readonly Transform camera;
    readonly Transform dog;
    readonly BrickTower tower;
    readonly SceneObject hand;
    readonly SceneObject ring;

    public TutorialHand(Scene scene, Transform camera, BrickTower tower, Transform dog)
    {
        this.camera = camera;
        this.dog = dog;
        this.tower = tower;
        hand = scene.Add(new PointingHand());
        ring = scene.Add("Ring");
        ring.Add<SpriteRenderer>(static sprite =>
        {
            sprite.Texture = UiTextures.Disc;
            sprite.Size = new(2);
            sprite.FacesCamera = true;
        });
    }

    /// <summary>Local position where the hand taps the dog.</summary>
    Vector3 TapPosition => dog.LocalPosition + new Vector3(0, 1.3f, -.6f);

    public void ShowAt(float time)
    {
        ShowHand(time);
        ShowRing(time);
    }

    // Positions and scales the hand. It shrinks slightly while it holds or taps an object.
    void ShowHand(float time)
    {
        const float PressStart = TapStart + .05f, PressEnd = TapStart + .45f;
        bool isHolding = tower.Brick.IsHeldAt(time) || tower.Roof.IsHeldAt(time);
        float pressure = isHolding ? 1 : Arc(time, PressStart, PressEnd);
        hand.Transform.LocalPosition = MoveToFront(GetHandPosition(time));
        hand.Transform.LocalScale = new((1 - .14f * pressure) * (1 - Nearness));
    }

    void ShowRing(float time)
    {
        const float Delay = .2f, GrowthSeconds = .5f;
        float progress = Math.Clamp((time - TapStart - Delay) / GrowthSeconds, 0, 1);
        ring.IsActive = progress is > 0 and < 1;
        ring.Transform.LocalPosition = MoveToFront(TapPosition);
        ring.Transform.LocalScale = new((.3f + progress) * (1 - Nearness));
        ring.Require<SpriteRenderer>().Colour = ((RgbaColour)Palette.Honey).WithAlpha(.8f * (1 - progress));
    }

    Vector3 GetHandPosition(float time) => time switch
    {
        < RoofStart => tower.Brick.GetHandPosition(time, offScreen),
        < TapApproachStart => tower.Roof.GetHandPosition(time, offScreen),
        < SwipeApproachStart => GetTappingPosition(time),
        _ => GetSwipingPosition(time),
    };

    Vector3 GetTappingPosition(float time)
    {
        const float RetreatStart = TapStart + .9f, RetreatEnd = TapStart + 1.7f;
        var approach = Vector3.Lerp(offScreen, TapPosition, InterpolateKeys(time, (TapApproachStart, 0), (TapStart, 1)));
        return Vector3.Lerp(approach, offScreen, InterpolateKeys(time, (RetreatStart, 0), (RetreatEnd, 1)));
    }

    Vector3 GetSwipingPosition(float time)
    {
        const float ApproachEnd = SwipeStart - .6f, SwipeEnd = SwipeStart + .7f, RetreatEnd = SwipeStart + 1.2f;
        float x = InterpolateKeys(time, (ApproachEnd, 9), (SwipeStart, 5), (SwipeEnd, -5), (RetreatEnd, -14));
        return new(camera.LocalPosition.X + x, 3.4f, -6);
    }

    /// <summary>
    /// Moves a position towards the camera without changing where it appears on screen, to keep the hand in front of other objects.
    /// </summary>
    Vector3 MoveToFront(Vector3 point) => Vector3.Lerp(point, camera.LocalPosition, Nearness);
}
