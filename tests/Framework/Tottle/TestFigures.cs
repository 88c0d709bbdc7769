using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test helpers that create figures without a visible model, as well as props and seats for them. All animations have known lengths.
/// </summary>
static class TestFigures
{
    static readonly AnimatorController controller = new("Leo",
        new AnimatorLayer("All"), new AnimatorLayer("Right arm"), new AnimatorLayer("Left arm"))
    {
        Bools = ["IsIdle", "IsInAir", "IsDragged", "IsSitting", "IsHoldingItem", "IsPlayingGuitar", "IsSwimming"],
        Floats = ["WalkSpeed", "RightArmLiftAmount", "LeftArmLiftAmount"],
        Triggers =
        [
            "Hop", "Jump", "Land", "StandUp", "Fall", "Freak", "Wave", "Celebrate", "Eat", "Drink", "Laugh", "Fret", "PickUp", "Fart",
            "Splash",
        ],
    };

    /// <summary>Durations of the figures' animations in seconds, keyed by animator state.</summary>
    static readonly Dictionary<string, float> clipSeconds = new()
    {
        ["Hopping"] = .6f, ["Jumping"] = 1.5f, ["Landing"] = .5f, ["StandingUp"] = .5f,
        ["Waving"] = 1, ["Laughing"] = 1, ["Freaking"] = 1, ["Farting"] = 1, ["Celebrating"] = 1, ["Fretting"] = 1,
        ["PickingUp"] = 1, ["Eating"] = 2,
        ["Sitting-Waving"] = 1, ["Sitting-Celebrating"] = 2, ["Sitting-Fretting"] = 2, ["Sitting-Eating"] = 1, ["Sitting-Drinking"] = 1,
        ["Swimming-Wave"] = 1, ["Swimming-Laugh"] = 1, ["Swimming-Splash"] = 1,
    };

    static readonly Model propModel = Model.Create(mesh => mesh.AddSphere(default, radius: .3f, detail: 4));

    /// <summary>
    /// Creates a figure one unit wide and high that stands at a position, with a hold point for each hand and one for both hands.
    /// </summary>
    public static T Create<T>(string name = "Leo", float x = 0, float y = 0, Action<SceneObject>? configure = null)
        where T : MobbiTottle, new()
    {
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.SetPose(new(x, y, 0), Angle.LookRotation(-Vector3.UnitZ));
        sceneObject.Add<BoxCollider>(box => box.Centre = new(0, .5f, 0));
        sceneObject.Add<Animator>(animator => animator.Controller = controller);
        sceneObject.Add<BaseTottleAnimator>(AddClips);
        sceneObject.Add<TottleHead>(head => head.neckSegments = [sceneObject.AddChild("Neck", new(0, 1, 0)).Transform]);
        var figure = sceneObject.Add<T>();
        AddHand(sceneObject, HoldPosition.LeftHand, x: -1);
        AddHand(sceneObject, HoldPosition.RightHand, x: 1);
        AddHand(sceneObject, HoldPosition.BothHands, x: 0);
        configure?.Invoke(sceneObject);
        sceneObject.IsActive = true;
        return figure;
    }

    static void AddClips(BaseTottleAnimator animator)
    {
        // The clips are played at double speed, so they are created with twice the duration.
        const float PlaybackSpeed = 2;
        foreach (var (state, seconds) in clipSeconds)
            animator.animatorStates.Add(new(IsLooping: false, PlaybackSpeed * seconds, PlaybackSpeed, Animator.Hash(state), Layer: 0));
    }

    static void AddHand(SceneObject figure, HoldPosition hand, float x) =>
        figure.AddChild(hand.ToString(), new(x, .5f, 0)).Add<PropHoldPoint>(point => point.holdPosition = hand);

    public static PropHoldPoint Hand(this MobbiTottle figure, HoldPosition hand) =>
        figure.Object.Find(hand.ToString())!.Get<PropHoldPoint>()!;

    /// <summary>Returns how far the arms of a figure are lifted, from 0 to 1.</summary>
    public static (float Left, float Right) GetArmLifts(this MobbiTottle figure) =>
        (figure.animator.GetFloat(AnimationId.LeftArmLiftAmountId), figure.animator.GetFloat(AnimationId.RightArmLiftAmountId));

    public static BaseProp CreateProp<T>(string name, HoldPosition allowedPositions = HoldPosition.LeftHand | HoldPosition.RightHand,
        float x = 0, float y = 0, Action<T>? configure = null) where T : Component, new()
    {
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.Position = new(x, y, 0);
        sceneObject.Add<BoxCollider>(box => box.Size = new(.5f));
        sceneObject.Add<ModelRenderer>(renderer => renderer.Model = propModel);
        var prop = sceneObject.Add<BaseProp>(prop => prop.holdPosition = allowedPositions);
        sceneObject.Add(configure);
        sceneObject.IsActive = true;
        return prop;
    }

    public static AttachPoint CreateSeat(string name, float x, float y = 1)
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.SetPose(new(x, y, 0), Angle.LookRotation(-Vector3.UnitZ));
        return sceneObject.Add<AttachPoint>(seat => seat.shouldTriggerSit = true);
    }

    /// <summary>
    /// Returns the name of the figure's current state without the suffix <c>State</c>, or <c>nothing</c> if there is no state.
    /// </summary>
    public static string StateName(this MobbiTottle figure) => figure.CurrentState?.GetType().Name.Replace("State", "") ?? "nothing";

    /// <summary>Waits until the figure is idle. Returns the names of all its states along the way, separated by commas.</summary>
    public static string StatesUntilIdle(this PlaySession play, MobbiTottle figure, float maxSeconds = 20)
    {
        var states = new List<string> { figure.StateName() };
        play.WaitUntil(() =>
        {
            string current = figure.StateName();
            if (current != states[^1]) states.Add(current);
            return figure.IsIdle;
        }, maxSeconds);
        return string.Join(", ", states);
    }
}
