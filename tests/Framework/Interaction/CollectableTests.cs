using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CollectableTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];
    readonly StubSceneCheck sceneCheck = new SceneObject("Data").Add<StubSceneCheck>();

    sealed class StubSceneCheck : Component, IActiveSceneCheck
    {
        public bool IsActiveScene { get; set; } = true;
    }

    string TakeEvents() => events.JoinAndClear();

    CollectableObject Stars(int amount, bool loops = true)
    {
        var canvas = new SceneObject("Canvas").Add<UiRoot>(root => (root.ReferenceSize, root.Camera) = (new(1280, 720), Camera.Main));
        var row = canvas.Rect.AddChild("Row");
        row.Object.Add<UiRow>();
        Transform[] slots = [.. Enumerable.Range(0, 7).Select(i => row.AddChild($"Slot {i}").Transform)];
        Transform[] icons = [.. slots.Select((slot, i) => slot.Object.AddChild($"Icon {i}").Transform)];
        var reward = canvas.Object.AddChild("Star");
        var hiding = AnimatorState.WhenTriggered("HideObject", Clip.Once("HideObject", .5f, (_, _) => { }));
        var moves = new AnimatorController("Star", new AnimatorLayer("All", hiding))
        {
            Triggers = ["RevealCollectable", "TapObject", "StaticIdle", "InactiveIdle", "HideObject"],
        };
        var stars = new SceneObject("Stars").Add<CollectableObject>(stars =>
        {
            stars.activeSceneCheckObject = sceneCheck;
            stars.collectableAmount = amount;
            stars.loopedCollectableExperience = loops;
            stars.collectables = new()
            {
                CollectableObjectCanvas = canvas.Object, CollectableObjectContainer = reward.Transform, CollectionPositionLayoutGroup = row,
                ObjectAnimator = reward.Add<Animator>(animator => animator.Controller = moves),
                ParticleGroup = reward.AddChild("Sparks").Add<ParticleSystem>(), CollectionPositions = slots, CollectedObjects = icons,
                CollectedObjectsParticles = [.. icons.Select(icon => icon.Object.AddChild("Sparks").Add<ParticleSystem>())],
            };
        });
        stars.OnObjectAppear += () => events.Add("appear");
        stars.OnObjectTapped += () => events.Add("tapped");
        stars.OnObjectToTopRow += () => events.Add("to row");
        stars.OnCollectionComplete += () => events.Add("collected");
        stars.OnCelebrationEvent += () => events.Add("dance");
        stars.OnObjectDisappear += () => events.Add("vanish");
        stars.OnCelebrationComplete += () => events.Add("complete");
        play.Wait(Time.FrameSeconds);
        stars.HandleTransitionIn();
        return stars;
    }

    static int Shown(CollectableObject stars) =>
        stars.collectables.CollectedObjects.Count(icon => icon.Object.IsActive && icon.Parent!.Object.IsActive);

    void Fill(CollectableObject stars, int count)
    {
        for (int i = 0; i < count; i++)
        {
            stars.RevealCollectableObject();
            play.Wait(4.5f);
        }
    }

    [Fact]
    public void A_reward_shows_itself_and_flies_to_its_slot()
    {
        var stars = Stars(3);
        var all = stars.collectables;
        Assert.Equal(new(900, 100), all.CollectionPositionLayoutGroup.Size);
        Assert.Equal(3, all.CollectionPositions.Count(slot => slot.Object.IsActive));
        stars.RevealCollectableObject();
        stars.RevealCollectableObject();
        stars.ObjectTapTrigger();
        stars.ObjectTapTrigger();
        play.Wait(.4f);
        stars.ObjectTapTrigger();
        Assert.Equal("appear, tapped, tapped", TakeEvents());
        play.Wait(2.7f);
        Assert.Equal("", TakeEvents());
        play.Wait(1.1f);
        Assert.Equal("to row", TakeEvents());
        Assert.True(Vector3.Distance(all.CollectionPositions[0].Position, all.CollectableObjectContainer.Position) < .5f);
        stars.RevealCollectableObject();
        play.Wait(.1f);
        Assert.Equal("collected", TakeEvents());
        Assert.Equal(1, Shown(stars));
        Assert.False(all.CollectableObjectContainer.Object.IsActive);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(4, false)]
    [InlineData(5, true)]
    [InlineData(7, false)]
    public void A_full_row_dances_and_is_empty_or_stays(int amount, bool loops)
    {
        var stars = Stars(amount, loops);
        Fill(stars, amount - 1);
        events.Clear();
        stars.RevealCollectableObject();
        play.Wait(4.3f);
        Assert.Equal("appear, to row, dance", TakeEvents());
        stars.RevealCollectableObject();
        var icons = stars.collectables.CollectedObjects[..amount];
        play.Wait(amount * .3f + 2);
        Assert.True(stars.IsCelebrating);
        var centre = icons.Aggregate(Vector3.Zero, (sum, icon) => sum + icon.Position) / amount;
        Vector3[] first = [.. icons.Select(icon => icon.Position)];
        if (amount < 5)
            for (int i = 1; i < amount; i++) Assert.True(icons[i].Position.X > icons[i - 1].Position.X + 1);
        else
            Assert.All(icons, icon =>
            {
                Assert.Equal(Vector3.Distance(icons[0].Position, centre), Vector3.Distance(icon.Position, centre), .01f);
                Assert.True(Camera.Main!.IsInView(icon.Position, 1));
            });
        play.Wait(.5f);
        Assert.All(icons.Zip(first), pair => Assert.NotEqual(pair.Second, pair.First.Position));
        Assert.All(icons, icon => Assert.Equal((amount - 2.5f) / -2.25f + 4.75f, icon.LocalScale.X, .01f));

        play.WaitUntil(() => events.Contains("complete"), 12);
        Assert.Equal($"{string.Concat(Enumerable.Repeat("vanish, ", amount))}complete", TakeEvents());
        play.Wait(1);
        Assert.Equal(loops ? 0 : amount, Shown(stars));
        Assert.False(stars.IsCelebrating);
        Assert.All(icons, icon => Assert.Equal((Vector3.Zero, Vector3.One), (icon.LocalPosition, icon.LocalScale)));
        Assert.Null(Scenes.FindObject("Center Point"));
        Fill(stars, 1);
        Assert.Equal("appear, to row, collected", TakeEvents());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3.7f)]
    public void Who_leaves_while_a_reward_is_on_its_way_has_it_at_once(float after)
    {
        var stars = Stars(2);
        stars.RevealCollectableObject();
        play.Wait(after);
        events.Clear();
        stars.HandleTransitionAway();
        sceneCheck.IsActiveScene = false;
        Assert.Equal("collected", TakeEvents());
        play.Wait(5);
        Assert.Equal(1, Shown(stars));
        Assert.False(stars.collectables.CollectableObjectCanvas.IsActive);

        // What is earned while nobody looks counts, too.
        stars.RevealCollectableObject();
        Assert.Equal("dance", TakeEvents());
        sceneCheck.IsActiveScene = true;
        stars.HandleTransitionIn();
        play.WaitUntil(() => events.Contains("complete"), 15);
    }

    [Fact]
    public void Who_leaves_a_full_row_leaves_the_dance_once_and_for_all()
    {
        var stars = Stars(2);
        foreach (float after in new[] { 4f, 4.3f, 6, 11 })
        {
            Fill(stars, 1);
            stars.RevealCollectableObject();
            play.Wait(after);
            stars.HandleTransitionAway();
            sceneCheck.IsActiveScene = false;
            play.Wait(.5f);
            Assert.Equal(1, events.Count(what => what == "complete"));
            Assert.Equal(0, Shown(stars));
            Assert.False(stars.IsCelebrating);
            events.Clear();
            sceneCheck.IsActiveScene = true;
            stars.HandleTransitionIn();
            play.Wait(10);
            Assert.Equal("", TakeEvents());
        }
    }

    [Fact]
    public void A_row_that_is_emptied_stays_empty_whatever_was_on_its_way()
    {
        var stars = Stars(3);
        Fill(stars, 1);
        stars.RevealCollectableObject();
        play.Wait(3.5f);
        stars.ResetCollectables();
        events.Clear();
        play.Wait(5);
        Assert.Equal("", TakeEvents());
        Assert.Equal(0, Shown(stars));
    }

    [Fact]
    public void A_single_slot_is_filled_without_a_dance_until_the_child_leaves()
    {
        var stars = Stars(1);
        Fill(stars, 2);
        Assert.Equal("appear, to row, collected", TakeEvents());
        stars.HandleTransitionAway();
        Assert.Equal("complete", TakeEvents());
        Assert.Equal(0, Shown(stars));
    }

    [Fact]
    public void Without_a_row_a_reward_only_shows_itself()
    {
        var stars = Stars(0);
        stars.RevealCollectableObject();
        play.Wait(3.6f);
        Assert.Equal("appear", TakeEvents());
        play.Wait(.2f);
        Assert.Equal("complete", TakeEvents());
        Assert.False(stars.collectables.CollectableObjectContainer.Object.IsActive);
    }

    [Fact]
    public void Each_reward_is_over_once_whether_it_lands_dances_or_is_left()
    {
        var stars = Stars(2);
        int over = 0;
        stars.OnRewardOver += () => over++;
        Fill(stars, 2);
        Assert.Equal(1, over);
        play.Wait(12);
        Assert.Equal(2, over);
        stars.RevealCollectableObject();
        sceneCheck.IsActiveScene = false;
        stars.HandleTransitionAway();
        stars.HandleTransitionAway();
        Assert.Equal(3, over);
    }
}
