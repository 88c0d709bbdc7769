using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Toybox.Framework.Tests;

public sealed class CrowdedFigureTests : FigureWalkFixture
{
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

    [Theory]
    [InlineData(true, "Leo meets Mia, Leo is back")]
    [InlineData(false, "Leo meets Mia")]
    public void Crowded_figure_steps_aside_if_it_can_walk(bool canWalk, string expectedEvents)
    {
        var leo = AddFigure<MobbiTottle>("Leo", canWalk ? typeof(NavmeshAiAgent) : null);
        AddCollisionTrigger(leo);
        var handler = leo.Object.Add<TottleCollisionHandler>();
        handler.OnTottleCollision += other => events.Add($"Leo meets {other.Name}");
        handler.OnFleeComplete += figure => events.Add($"{figure.Name} is back");
        var mia = AddFigure<MobbiTottle>("Mia", agentType: null, 3);

        // Mia has left before Leo is idle.
        leo.Celebrate();
        mia.Transform.Position = new(.6f, 0, 0);
        play.Wait(.2f);
        mia.Transform.Position = new(3, 0, 0);
        play.Wait(1.5f);
        Assert.Equal("", TakeEvents());

        mia.Transform.Position = new(.6f, 0, 0);
        play.Wait(3);
        Assert.Equal(expectedEvents, TakeEvents());
        if (canWalk) Assert.InRange(Vector3.Distance(leo.Transform.Position, mia.Transform.Position), 1.4f, 1.8f);

        handler.ShouldIgnoreCollisions = true;
        mia.Transform.Position = new(5, 0, 0);
        play.Wait(.1f);
        mia.Transform.Position = leo.Transform.Position;
        play.Wait(1);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Figure_that_was_crowded_by_a_stranger_and_then_by_a_friend_does_not_flee_from_the_friend()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent));
        AddCollisionTrigger(leo);
        leo.Object.Add<FriendOfTom>();
        var mia = AddFigure<MobbiTottle>("Mia", agentType: null, 3);
        var tom = AddFigure<MobbiTottle>("Tom", agentType: null, -3);
        var position = leo.Transform.Position;

        leo.Celebrate();
        mia.Transform.Position = new(.6f, 0, 0);
        play.Wait(.1f);
        mia.Transform.Position = new(3, 0, 0);
        tom.Transform.Position = new(-.6f, 0, 0);
        play.Wait(3);

        Assert.Equal(position, leo.Transform.Position);
    }

    sealed class FriendOfTom : TottleCollisionHandler
    {
        protected override bool ShouldFleeOnCollision(MobbiTottle other) => other.Name != "Tom";
    }
}
