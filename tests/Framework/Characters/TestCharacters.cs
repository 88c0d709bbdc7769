using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test helpers that create characters without a visible model for a <see cref="FlatTestScene"/>. The floor is at a height of 0, and
/// characters snap to pegs within 61 pixels.
/// </summary>
static class TestCharacters
{
    /// <summary>Yaw at which an animal faces left, in degrees.</summary>
    public const float LeftYaw = 270;

    static readonly AnimatorController controller = new("Beast",
        new AnimatorLayer("All",
            AnimatorState.WhenTriggered("Land", CreateStillClip("Land", seconds: .5f)),
            AnimatorState.WhenTriggered("Jump", CreateStillClip("Hop", seconds: .6f)),
            AnimatorState.WhenTriggered("Wave", CreateStillClip("Wave", seconds: 1)),
            AnimatorState.WhenTriggered("Tickle", CreateStillClip("Tickle", seconds: 1)),
            AnimatorState.While("isSitting", CreateStillClip("Sit")), AnimatorState.While("isInAir", CreateStillClip("Hang")),
            AnimatorState.While("walkSpeed < .01", CreateStillClip("Idle")), AnimatorState.Else(CreateStillClip("Walk")))
        {
            Transitions = [new("ToWalk", "Idle", "Walk") { BlendSeconds = .2f }],
        })
    {
        Bools = ["isInAir", "isDragged", "EyesOpen", "isSitting", "isHoldingItem"],
        Floats = ["walkSpeed", "rodeoSpeed"],
        Triggers = ["Idle", "Land", "EyeBlink", "EarFlick", "Wave", "Jump", "Tickle", "PutDownItem"],
    };

    /// <summary>Adds a character one unit wide and high, with its snap hole under its feet.</summary>
    public static T Add<T>(string name, float x = 0, float y = 0, Action<T>? configure = null) where T : AbstractCharacter, new()
    {
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.SetPose(new(x, y, 0), Angle.Euler(0, 90, 0));
        sceneObject.Add<BoxCollider>(box => box.Centre = new(0, .5f, 0));
        sceneObject.Add<SpriteRenderer>(renderer => renderer.FacesCamera = true);
        sceneObject.Add<Animator>(animator => animator.Controller = controller);
        var character = sceneObject.Add<T>();
        character.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
        configure?.Invoke(character);
        sceneObject.IsActive = true;
        return character;
    }

    /// <summary>Creates a peg for people to sit on, to the right of the centre.</summary>
    public static BaseSnapPeg CreateChair()
    {
        var chair = CreatePeg<BaseSnapPeg>("Chair", 3);
        chair.IsSitPegForHuman = true;
        return chair;
    }

    public static T CreatePeg<T>(string name, float x, float y = 1) where T : BaseSnapPeg, new()
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.Position = new(x, y, 0);
        return sceneObject.Add<T>();
    }

    /// <summary>Returns the yaw of an animal in degrees. 90 is to the right, and 180 is towards the camera.</summary>
    public static float YawOf(this Animal animal) => animal.Transform.EulerAngles.Y;

    static Clip CreateStillClip(string name, float seconds = 0) =>
        seconds > 0 ? Clip.Once(name, seconds, static (_, _) => { }) : Clip.Loop(name, seconds: 1, static (_, _) => { });
}
