using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

/// <summary>Figures without a body, whose movements last as long as their tests want. The floor is at 0.</summary>
static class TestFigures
{
    static readonly AnimatorController controller = new("Toddler",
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

    static readonly Dictionary<string, float> clipLengths = new()
    {
        ["Hopping"] = .6f, ["Jumping"] = 1.5f, ["Landing"] = .5f, ["StandingUp"] = .5f, ["Waving"] = 1, ["Sitting-Waving"] = 1,
        ["Laughing"] = 1,
        ["Freaking"] = 1, ["Farting"] = 1, ["Celebrating"] = 1, ["Sitting-Celebrating"] = 2, ["Fretting"] = 1, ["Sitting-Fretting"] = 2,
        ["PickingUp"] = 1, ["Eating"] = 2, ["Sitting-Eating"] = 1, ["Sitting-Drinking"] = 1, ["Swimming-Wave"] = 1, ["Swimming-Laugh"] = 1,
        ["Swimming-Splash"] = 1,
    };

    static readonly Model ball = Model.Create(mesh => mesh.AddSphere(default, .3f, 4));

    /// <summary>A unit wide and high, with a finger's width of room, and a hand on each side and before it.</summary>
    public static T Create<T>(string name = "Toddler", float x = 0, float y = 0, Action<SceneObject>? with = null)
        where T : MobbiTottle, new()
    {
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.SetPose(new(x, y, 0), Angle.LookRotation(-Vector3.UnitZ));
        sceneObject.Add<BoxCollider>(box => box.Centre = new(0, .5f, 0));
        sceneObject.Add<Animator>(animator => animator.Controller = controller);
        sceneObject.Add<BaseTottleAnimator>(animator =>
        {
            foreach (var (state, length) in clipLengths) animator.animatorStates.Add(new(false, 2 * length, 2, Animator.Hash(state), 0));
        });
        sceneObject.Add<TottleHead>(head => head.neckSegments = [sceneObject.AddChild("Neck", new(0, 1, 0)).Transform]);
        var figure = sceneObject.Add<T>();
        foreach (var (hand, at) in new[] { (HoldPosition.LeftHand, -1f), (HoldPosition.RightHand, 1f), (HoldPosition.BothHands, 0f) })
            sceneObject.AddChild(hand.ToString(), new(at, .5f, 0)).Add<PropHoldPoint>(point => point.holdPosition = hand);
        with?.Invoke(sceneObject);
        sceneObject.IsActive = true;
        return figure;
    }

    public static PropHoldPoint Hand(this MobbiTottle figure, HoldPosition hand) =>
        figure.Object.Find(hand.ToString())!.Get<PropHoldPoint>()!;

    public static BaseProp Prop<T>(string name, HoldPosition fits = HoldPosition.LeftHand | HoldPosition.RightHand, float x = 0,
        float y = 0, Action<T>? configure = null) where T : Component, new()
    {
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.Position = new(x, y, 0);
        sceneObject.Add<BoxCollider>(box => box.Size = new(.5f));
        sceneObject.Add<ModelRenderer>(renderer => renderer.Model = ball);
        var prop = sceneObject.Add<BaseProp>(prop => prop.holdPosition = fits);
        sceneObject.Add(configure);
        sceneObject.IsActive = true;
        return prop;
    }

    public static AttachPoint Seat(string name, float x, float y = 1)
    {
        var place = new SceneObject(name);
        place.Transform.SetPose(new(x, y, 0), Angle.LookRotation(-Vector3.UnitZ));
        return place.Add<AttachPoint>(seat => seat.shouldTriggerSit = true);
    }

    /// <summary>What it does, without the word that all have in common.</summary>
    public static string StateOf(this MobbiTottle figure) => figure.CurrentState?.GetType().Name.Replace("State", "") ?? "nothing";

    /// <summary>All that it does one after the other until it is idle.</summary>
    public static string StatesUntilIdle(this PlaySession play, MobbiTottle figure, float atMost = 20)
    {
        var did = new List<string> { figure.StateOf() };
        play.WaitUntil(() =>
        {
            if (figure.StateOf() is var now && now != did[^1]) did.Add(now);
            return figure.IsIdle;
        }, atMost);
        return string.Join(", ", did);
    }
}
