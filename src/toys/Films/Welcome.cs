using Quillmark.VideoPlayer;

namespace Toybox.Toys.Films;

using static Toybox.Curves;
using static Toybox.Toys.Films.WelcomeTimes;

/// <summary>Wordless tutorial video that shows what the player can do: build, tap characters, and swipe to the next scene.</summary>
/// <param name="saysNumbers">Whether a voice counts the storeys of the tower in English.</param>
public sealed class Welcome(bool saysNumbers = false) : Film
{
    const float NextPlaceX = 17;

    SceneObject camera = null!;
    BrickTower tower = null!;
    WelcomeCast cast = null!;
    TutorialHand hand = null!;

    public override float Length => EndTime;

    public override string Music => "mus_building_loop";

    public override IReadOnlyList<(float Time, SoundClip Sound)> Sounds => [.. GetEffects(), .. saysNumbers ? GetSpokenNumbers() : []];

    static (float Time, SoundClip Sound)[] GetEffects() =>
    [
        (CarriedObject.GetLandingTime(BrickStart), Sound.GetClip("brick_click")),
        (CarriedObject.GetLandingTime(RoofStart), Sound.GetClip("brick_click")),
        (RoofLaugh, Sound.GetClip("vo_character_laugh")),
        (DogBark, Sound.GetClip("dog_bark")),
        (SwipeSound, Sound.GetClip("whoosh")),
        (TractorHorn, Sound.GetClip("tractor_horn")),
        (DuckDanceStart, Sound.GetClip("duck_quack")),
    ];

    // Returns the times and sound clips of the counting voice. It starts at two, because the tower already has one storey.
    static (float Time, SoundClip Sound)[] GetSpokenNumbers() =>
        Sound.GetClipsInFolder("VO/English") is [_, var two, var three, ..] ? [(BrickCheer, two), (RoofCheer, three)] : [];

    protected override void Build()
    {
        camera = Add("Camera", angles: new(9, 0, 0));
        camera.Add<Camera>();
        Add<LightingZone>();
        WelcomeLandscape.AddTo(this);
        tower = new(this);
        cast = new(this, NextPlaceX);
        hand = new(this, camera.Transform, tower, cast.Dog);
    }

    protected override void Show(float time)
    {
        const float PanStart = SwipeStart + .3f, PanEnd = SwipeStart + 1.7f;
        float cameraX = InterpolateKeys(time, (PanStart, 0), (PanEnd, NextPlaceX));
        float cameraZ = InterpolateKeys(time, (0, -17.5f), (3, -15));
        camera.Transform.LocalPosition = new(cameraX, 5.4f, cameraZ);
        tower.ShowAt(time);
        cast.ShowAt(time);
        hand.ShowAt(time);
    }
}
