using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a row of stars that the player collects. Records the events of the row.</summary>
public abstract class RewardTestBase
{
    // Times at which a star is in each phase of its animation, in seconds since the star was revealed. The celebration starts when the last
    // star of a row has landed.
    protected const float AppearingSeconds = 1;
    protected const float FlyingSeconds = 3.7f;
    protected const float LandingSeconds = 4;
    protected const float LandedSeconds = 4.3f;
    protected const float DancingSeconds = 6;
    protected const float VanishingSeconds = 11;

    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    protected readonly List<string> events = [];
    protected readonly StubSceneCheck sceneCheck = new SceneObject(name: "Data").Add<StubSceneCheck>();

    protected string TakeEvents() => events.JoinAndClear();

    protected CollectableObject AddStars(int amount, bool loops = true)
    {
        var canvas = new SceneObject(name: "Canvas").Add<UiRoot>(root =>
        {
            root.ReferenceSize = new(1280, 720);
            root.Camera = Camera.Main;
        });
        var row = canvas.Rect.AddChild("Row");
        row.Object.Add<UiRow>();
        Transform[] slots = [.. Enumerable.Range(0, 7).Select(i => row.AddChild($"Slot {i}").Transform)];
        Transform[] icons = [.. slots.Select((slot, i) => slot.Object.AddChild($"Icon {i}").Transform)];
        var reward = canvas.Object.AddChild("Star");
        var stars = new SceneObject(name: "Stars").Add<CollectableObject>(stars =>
        {
            stars.activeSceneCheckObject = sceneCheck;
            stars.collectableAmount = amount;
            stars.loopedCollectableExperience = loops;
            stars.collectables = new()
            {
                CollectableObjectCanvas = canvas.Object,
                CollectableObjectContainer = reward.Transform,
                CollectionPositionLayoutGroup = row,
                ObjectAnimator = AddRewardAnimator(reward),
                ParticleGroup = reward.AddChild("Sparks").Add<ParticleSystem>(),
                CollectionPositions = slots,
                CollectedObjects = icons,
                CollectedObjectsParticles = [.. icons.Select(icon => icon.Object.AddChild("Sparks").Add<ParticleSystem>())],
            };
        });
        LogEvents(stars);
        play.Wait(Time.FrameSeconds);
        stars.HandleTransitionIn();
        return stars;
    }

    protected static int CountCollected(CollectableObject stars) =>
        stars.collectables.CollectedObjects.Count(icon => icon.Object.IsActive && icon.Parent!.Object.IsActive);

    protected void Collect(CollectableObject stars, int count)
    {
        for (int i = 0; i < count; i++)
        {
            stars.RevealCollectableObject();
            play.Wait(4.5f);
        }
    }

    protected void LeaveScene(CollectableObject stars)
    {
        stars.HandleTransitionAway();
        sceneCheck.IsActiveScene = false;
    }

    protected void ReturnToScene(CollectableObject stars)
    {
        sceneCheck.IsActiveScene = true;
        stars.HandleTransitionIn();
    }

    static Animator AddRewardAnimator(SceneObject reward)
    {
        var hiding = AnimatorState.WhenTriggered("HideObject", Clip.Once("HideObject", seconds: .5f, (_, _) => { }));
        var controller = new AnimatorController("Star", new AnimatorLayer("All", hiding))
        {
            Triggers = ["RevealCollectable", "TapObject", "StaticIdle", "InactiveIdle", "HideObject"],
        };
        return reward.Add<Animator>(animator => animator.Controller = controller);
    }

    void LogEvents(CollectableObject stars)
    {
        stars.OnObjectAppear += () => events.Add("appear");
        stars.OnObjectTapped += () => events.Add("tapped");
        stars.OnObjectToTopRow += () => events.Add("to row");
        stars.OnCollectionComplete += () => events.Add("collected");
        stars.OnCelebrationEvent += () => events.Add("dance");
        stars.OnObjectDisappear += () => events.Add("vanish");
        stars.OnCelebrationComplete += () => events.Add("complete");
    }

    protected sealed class StubSceneCheck : Component, IActiveSceneCheck
    {
        public bool IsActiveScene { get; set; } = true;
    }
}
