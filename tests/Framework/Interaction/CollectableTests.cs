using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CollectableTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];
    readonly StubSceneCheck sceneCheck = new SceneObject(name: "Data").Add<StubSceneCheck>();

    sealed class StubSceneCheck : Component, IActiveSceneCheck
    {
        public bool IsActiveScene { get; set; } = true;
    }

    string TakeEvents() => events.JoinAndClear();

    CollectableObject AddStars(int amount, bool loops = true)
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

    static int CountCollected(CollectableObject stars) =>
        stars.collectables.CollectedObjects.Count(icon => icon.Object.IsActive && icon.Parent!.Object.IsActive);

    void Collect(CollectableObject stars, int count)
    {
        for (int i = 0; i < count; i++)
        {
            stars.RevealCollectableObject();
            play.Wait(4.5f);
        }
    }

    [Fact]
    public void Row_has_a_slot_for_every_reward()
    {
        var row = AddStars(3).collectables;
        Assert.Equal(new(900, 100), row.CollectionPositionLayoutGroup.Size);
        Assert.Equal(3, row.CollectionPositions.Count(static slot => slot.Object.IsActive));
    }

    [Fact]
    public void Reveals_and_taps_in_quick_succession_count_only_once()
    {
        var stars = AddStars(3);
        stars.RevealCollectableObject();
        stars.RevealCollectableObject();
        stars.ObjectTapTrigger();
        stars.ObjectTapTrigger();
        Assert.Equal("appear, tapped", TakeEvents());

        play.Wait(.4f);
        stars.ObjectTapTrigger();
        Assert.Equal("tapped", TakeEvents());
    }

    [Fact]
    public void Reward_appears_and_flies_to_its_slot()
    {
        var stars = AddStars(3);
        var row = stars.collectables;
        stars.RevealCollectableObject();
        play.Wait(3.1f);
        Assert.Equal("appear", TakeEvents());

        play.Wait(1.1f);
        Assert.Equal("to row", TakeEvents());
        Assert.True(Vector3.Distance(row.CollectionPositions[0].Position, row.CollectableObjectContainer.Position) < .5f);
    }

    [Fact]
    public void Next_reveal_collects_a_reward_that_is_about_to_reach_its_slot()
    {
        var stars = AddStars(3);
        stars.RevealCollectableObject();
        play.Wait(4.2f);
        events.Clear();

        stars.RevealCollectableObject();
        play.Wait(.1f);
        Assert.Equal("collected", TakeEvents());
        Assert.Equal(1, CountCollected(stars));
        Assert.False(stars.collectables.CollectableObjectContainer.Object.IsActive);
    }

    [Theory]
    [InlineData(2, true, 4.972f)]
    [InlineData(4, false, 4.083f)]
    [InlineData(5, true, 3.639f)]
    [InlineData(7, false, 2.75f)]
    public void Full_row_celebrates_and_is_then_emptied_if_it_loops(int amount, bool loops, float expectedScale)
    {
        var stars = AddStars(amount, loops);
        Collect(stars, amount - 1);
        events.Clear();

        stars.RevealCollectableObject();
        play.Wait(4.3f);
        Assert.Equal("appear, to row, dance", TakeEvents());

        stars.RevealCollectableObject();
        var icons = stars.collectables.CollectedObjects[..amount];
        play.Wait(amount * .3f + 2);
        Assert.True(stars.IsCelebrating);
        if (amount < 5) AssertIconsFormRow(icons);
        else AssertIconsFormCircle(icons);

        Vector3[] oldPositions = [.. icons.Select(icon => icon.Position)];
        play.Wait(.5f);
        for (int i = 0; i < amount; i++) Assert.NotEqual(oldPositions[i], icons[i].Position);
        Assert.All(icons, icon => Assert.Equal(expectedScale, icon.LocalScale.X, .01f));

        play.WaitUntil(() => events.Contains("complete"), timeout: 12);
        Assert.Equal($"{string.Concat(Enumerable.Repeat("vanish, ", amount))}complete", TakeEvents());

        play.Wait(1);
        Assert.Equal(loops ? 0 : amount, CountCollected(stars));
        Assert.False(stars.IsCelebrating);
        Assert.All(icons, icon =>
        {
            Assert.Equal(Vector3.Zero, icon.LocalPosition);
            Assert.Equal(Vector3.One, icon.LocalScale);
        });
        Assert.Null(Scenes.FindObject("Center Point"));

        Collect(stars, 1);
        Assert.Equal("appear, to row, collected", TakeEvents());
    }

    static void AssertIconsFormRow(Transform[] icons)
    {
        for (int i = 1; i < icons.Length; i++) Assert.True(icons[i].Position.X > icons[i - 1].Position.X + 1);
    }

    static void AssertIconsFormCircle(Transform[] icons)
    {
        var centre = icons.Aggregate(Vector3.Zero, (sum, icon) => sum + icon.Position) / icons.Length;
        float radius = Vector3.Distance(icons[0].Position, centre);
        Assert.All(icons, icon =>
        {
            Assert.Equal(radius, Vector3.Distance(icon.Position, centre), .01f);
            Assert.True(Camera.Main!.IsInView(icon.Position, margin: 1));
        });
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3.7f)]
    public void Reward_on_its_way_is_collected_at_once_when_the_player_leaves(float seconds)
    {
        var stars = AddStars(2);
        stars.RevealCollectableObject();
        play.Wait(seconds);
        events.Clear();
        stars.HandleTransitionAway();
        sceneCheck.IsActiveScene = false;
        Assert.Equal("collected", TakeEvents());

        play.Wait(5);
        Assert.Equal(1, CountCollected(stars));
        Assert.False(stars.collectables.CollectableObjectCanvas.IsActive);

        // Rewards that are earned in an inactive scene count, too.
        stars.RevealCollectableObject();
        Assert.Equal("dance", TakeEvents());

        sceneCheck.IsActiveScene = true;
        stars.HandleTransitionIn();
        play.WaitUntil(() => events.Contains("complete"), timeout: 15);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(4.3f)]
    [InlineData(6)]
    [InlineData(11)]
    public void Celebration_is_completed_exactly_once_when_the_player_leaves(float secondsUntilExit)
    {
        var stars = AddStars(2);
        Collect(stars, 1);
        stars.RevealCollectableObject();
        play.Wait(secondsUntilExit);

        stars.HandleTransitionAway();
        sceneCheck.IsActiveScene = false;
        play.Wait(.5f);
        Assert.Equal(1, events.Count(name => name == "complete"));
        Assert.Equal(0, CountCollected(stars));
        Assert.False(stars.IsCelebrating);

        events.Clear();
        sceneCheck.IsActiveScene = true;
        stars.HandleTransitionIn();
        play.Wait(10);
        Assert.Equal("", TakeEvents());

        Collect(stars, 1);
        Assert.Equal("appear, to row, collected", TakeEvents());
    }

    [Fact]
    public void Row_stays_empty_after_a_reset_although_a_reward_was_on_its_way()
    {
        var stars = AddStars(3);
        Collect(stars, 1);
        stars.RevealCollectableObject();
        play.Wait(3.5f);
        stars.ResetCollectables();
        events.Clear();
        play.Wait(5);

        Assert.Equal("", TakeEvents());
        Assert.Equal(0, CountCollected(stars));
    }

    [Fact]
    public void Single_slot_is_filled_without_a_celebration_and_completed_when_the_player_leaves()
    {
        var stars = AddStars(1);
        Collect(stars, 2);
        Assert.Equal("appear, to row, collected", TakeEvents());
        stars.HandleTransitionAway();
        Assert.Equal("complete", TakeEvents());
        Assert.Equal(0, CountCollected(stars));
    }

    [Fact]
    public void Reward_without_a_row_only_appears()
    {
        var stars = AddStars(0);
        stars.RevealCollectableObject();
        play.Wait(3.6f);
        Assert.Equal("appear", TakeEvents());

        play.Wait(.2f);
        Assert.Equal("complete", TakeEvents());
        Assert.False(stars.collectables.CollectableObjectContainer.Object.IsActive);
    }

    [Fact]
    public void Every_reward_ends_exactly_once()
    {
        var stars = AddStars(2);
        int endedRewards = 0;
        stars.OnRewardEnded += () => endedRewards++;

        Collect(stars, 2);
        Assert.Equal(1, endedRewards);

        play.Wait(12);
        Assert.Equal(2, endedRewards);

        stars.RevealCollectableObject();
        sceneCheck.IsActiveScene = false;
        stars.HandleTransitionAway();
        stars.HandleTransitionAway();
        Assert.Equal(3, endedRewards);
    }
}
