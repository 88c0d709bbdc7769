using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Toybox.Framework.Tests;

public sealed class CrowdedFigureTests : FigureWalkFixture
{
    const float NearbyX = .6f;
    const float FarX = 3;

    [Fact]
    public void Crowded_figure_steps_aside()
    {
        var (leo, mia) = AddLeoAndDistantMia(typeof(NavmeshAiAgent));

        Place(mia, NearbyX);
        play.Wait(3);

        Assert.Equal("Leo meets Mia, Leo is back", TakeEvents());
        Assert.InRange(Vector3.Distance(leo.Transform.Position, mia.Transform.Position), 1.4f, 1.8f);
    }

    [Fact]
    public void Crowded_figure_that_cannot_walk_stays()
    {
        var (_, mia) = AddLeoAndDistantMia(agentType: null);

        Place(mia, NearbyX);
        play.Wait(3);

        Assert.Equal("Leo meets Mia", TakeEvents());
    }

    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(null)]
    public void Busy_figure_does_not_meet_another_one_that_leaves_again(Type? agentType)
    {
        var (leo, mia) = AddLeoAndDistantMia(agentType);
        leo.Celebrate();
        Place(mia, NearbyX);
        play.Wait(.2f);
        Place(mia, FarX);
        play.Wait(1.5f);
        Assert.Equal("", TakeEvents());
    }

    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(null)]
    public void Collisions_can_be_ignored(Type? agentType)
    {
        var (leo, mia) = AddLeoAndDistantMia(agentType);
        leo.Require<TottleCollisionHandler>().ShouldIgnoreCollisions = true;
        Place(mia, leo.Transform.Position.X);
        play.Wait(1);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Figure_that_was_crowded_by_a_stranger_and_then_by_a_friend_does_not_flee_from_the_friend()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent));
        AddCollisionTrigger(leo);
        leo.Object.Add<FriendOfTom>();
        var mia = AddFigure<MobbiTottle>("Mia", agentType: null, FarX);
        var tom = AddFigure<MobbiTottle>("Tom", agentType: null, -FarX);
        var position = leo.Transform.Position;

        leo.Celebrate();
        Place(mia, NearbyX);
        play.Wait(.1f);
        Place(mia, FarX);
        Place(tom, -NearbyX);
        play.Wait(3);

        Assert.Equal(position, leo.Transform.Position);
    }

    /// <summary>Adds a trigger collider that notifies the <see cref="TottleCollisionHandler"/> of nearby figures.</summary>
    static void AddCollisionTrigger(MobbiTottle figure)
    {
        figure.Object.Add<BoxCollider>(box =>
        {
            box.IsTrigger = true;
            box.Size = new(1.5f);
        });
        figure.Object.Add<PhysicsBody>(body => body.IsDynamic = false);
    }

    (MobbiTottle Leo, MobbiTottle Mia) AddLeoAndDistantMia(Type? agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType);
        AddCollisionTrigger(leo);
        var handler = leo.Object.Add<TottleCollisionHandler>();
        handler.OnTottleCollision += other => events.Add($"Leo meets {other.Name}");
        handler.OnFleeComplete += figure => events.Add($"{figure.Name} is back");
        return (leo, AddFigure<MobbiTottle>("Mia", agentType: null, FarX));
    }

    static void Place(MobbiTottle figure, float x) => figure.Transform.Position = new(x, 0, 0);

    sealed class FriendOfTom : TottleCollisionHandler
    {
        protected override bool ShouldFleeOnCollision(MobbiTottle other) => other.Name != "Tom";
    }
}
