using Mobbi.AttachPoints;

namespace Toybox.Framework.Tests;

public sealed class AttachPointTests : AttachPointFixture
{
    [Fact]
    public void Attached_item_keeps_its_size_and_has_the_pose_of_its_point()
    {
        cup.Transform.LocalScale = new(2);
        shelf.Transform.LocalScale = new(3);

        Assert.True(shelf.Attach(cup));

        Assert.Equal("cup is on shelf, shelf has cup", TakeEvents());
        Assert.Equal(shelf.Transform, cup.Transform.Parent);
        Assert.Equal(new Vector3(2), cup.Transform.LocalScale);
        AssertNear(shelf.Transform.Position, cup.Transform.Position);
        Assert.Equal(0, Angle.Between(shelf.Transform.Rotation, cup.Transform.Rotation), .01f);
    }

    [Fact]
    public void Occupied_point_accepts_no_other_item()
    {
        shelf.Attach(cup);
        TakeEvents();

        Assert.False(shelf.IsAvailable);
        Assert.False(shelf.CanAttach(jug));
        Assert.False(shelf.Attach(jug));
        Assert.False(shelf.Detach(jug));
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Item_that_is_attached_again_raises_no_events()
    {
        shelf.Attach(cup);
        TakeEvents();

        Assert.True(shelf.CanAttach(cup));
        Assert.False(shelf.Attach(cup));
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Detached_item_returns_to_its_parent_but_stays_in_place()
    {
        var box = new SceneObject(name: "box").Transform;
        box.Position = new(9, 0, 0);
        cup.Transform.Parent = box;
        shelf.Attach(cup);
        TakeEvents();

        Assert.True(shelf.Detach(cup));

        Assert.Equal("cup has left shelf, shelf has lost cup", TakeEvents());
        Assert.Equal(box, cup.Transform.Parent);
        Assert.Null(cup.AttachPoint);
        Assert.True(shelf.IsAvailable);
        AssertNear(shelf.Transform.Position, cup.Transform.Position);
    }

    [Fact]
    public void Item_has_the_scale_of_its_holder_only_while_it_is_held()
    {
        var giant = new SceneObject(name: "giant").Transform;
        giant.LocalScale = new(3);
        var hand = CreatePoint<AttachPoint>("hand", giant);

        for (int i = 0; i < 2; i++)
        {
            giant.LocalScale = new(3);
            hand.Attach(cup);
            AssertNear(new(3), cup.Transform.Scale);
            // Simulates an animation that changes the scale while the cup is attached.
            giant.LocalScale = new(3.2f, 2.8f, 3.2f);
            hand.Detach(cup);
            AssertNear(Vector3.One, cup.Transform.Scale);
        }
    }

    [Fact]
    public void Destroyed_item_frees_its_attach_point()
    {
        shelf.Attach(cup);
        cup.Object.Destroy();
        World.Step();
        Assert.Null(shelf.Attached);
        Assert.True(shelf.IsAvailable);

        shelf.ReserveFor(jug);
        jug.Object.Destroy();
        World.Step();
        Assert.True(shelf.IsAvailable);
    }

    [Fact]
    public void Initially_attached_items_raise_no_events_for_their_points()
    {
        cup.Transform.Parent = shelf.Transform;
        shelf.attachedItem = cup;
        jug.Transform.Parent = new SceneObject(name: "box").Transform;
        var hook = CreatePoint<AttachPoint>("hook", configure: hook => hook.attachedItem = jug);

        World.Step();
        Assert.Equal("cup is on shelf, jug is on hook", TakeEvents());
        AssertNear(hook.Transform.Position, jug.Transform.Position);

        cup.Detach();
        jug.Detach();
        Assert.Null(cup.Transform.Parent);
        Assert.Equal("cup has left shelf, shelf has lost cup, jug has left hook, hook has lost jug", TakeEvents());
        Assert.Equal("box", jug.Transform.Parent?.Name);
    }

    [Fact]
    public void Item_that_is_attached_by_code_before_the_first_frame_raises_events()
    {
        CreatePoint<AttachPoint>("nail").Attach(jug);
        Assert.Equal("jug is on nail, nail has jug", TakeEvents());

        World.Step();
        jug.Detach();
        Assert.Equal("jug has left nail, nail has lost jug", TakeEvents());
    }

    [Fact]
    public void Snap_distance_is_a_fraction_of_the_screen_height()
    {
        Assert.Equal(.085f * Screen.Height, shelf.SnapDistance, .01f);
        shelf.SnapDistance = .5f;
        Screen.Resize(width: 1920, height: 1080);
        Assert.Equal(.5f, shelf.snapDistance);
        Assert.Equal(540, shelf.SnapDistance);
    }
}
