using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class StepAsideTests
{
    // Distance between two characters after one of them has stepped aside, in units.
    const float MinDistance = .75f;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Theory]
    [InlineData(1, MinDistance)]
    [InlineData(2, 1.1f)]
    public void Character_that_is_dropped_on_another_one_steps_aside_and_the_others_stay(float width, float minDistance)
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        var mia = TestCharacters.Add<Human>("Mia");
        var sitter = TestCharacters.Add<Human>("Sitter");
        var tom = TestCharacters.Add<Human>("Tom");
        mia.Require<BoxCollider>().Size = new(width, 1, width);
        sitter.SitOn(TestCharacters.CreateChair());
        Human[] others = [mia, sitter, tom];
        List<Vector3> startPositions = [.. GetPositions()];
        var finger = play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Wait(1);
        Assert.Equal(startPositions, GetPositions());
        Assert.Equal(0, leo.Transform.Position.X, .5f);

        finger.Lift().Wait(3);

        Assert.Equal(startPositions, GetPositions());
        Assert.True(MathF.Abs(leo.Transform.Position.X) >= minDistance);

        IEnumerable<Vector3> GetPositions() => others.Select(static character => character.Transform.Position);
    }

    [Theory]
    [InlineData("Sitter", -2)]
    [InlineData("Bucket", 1.9f)]
    public void Character_that_hides_a_sitting_one_or_a_held_item_steps_aside(string hidden, float dropX)
    {
        var stool = TestCharacters.CreatePeg<BaseSnapPeg>("Stool", -2, 0);
        stool.IsSitPegForHuman = true;
        stool.Transform.Position = new(-2, 0, 1.5f);
        TestCharacters.Add<Human>("Sitter").SitOn(stool);
        var mia = TestCharacters.Add<Human>("Mia", configure: static mia => mia.Transform.Position = new(1, 0, 1.5f));
        var bucket = FlatTestScene.AddBox("Bucket", parent: mia.Transform).Add<DraggableItem>().Transform;
        bucket.Position = new(1.6f, .3f, 1.5f);
        bucket.LocalScale = new(.4f);
        play.Wait(1);
        var leo = TestCharacters.Add<Human>("Leo", 4);
        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(dropX, .3f), seconds: .5f).Lift().Wait(3);

        // Throws an exception if the object cannot be touched.
        play.GetTouchPoint(hidden);
        Assert.True(MathF.Abs(leo.Transform.Position.X - dropX) > .2f);
    }

    [Fact]
    public void Character_that_walks_into_another_one_steps_aside()
    {
        var (leo, mia) = AddLeoAndMia(miaX: 0);

        WalkTo(leo, mia.Transform.Position.X);

        Assert.Equal(0, mia.Transform.Position.X);
        Assert.True(MathF.Abs(leo.Transform.Position.X) >= MinDistance);
    }

    [Fact]
    public void Character_that_stops_right_beside_another_one_stays_there()
    {
        var (leo, mia) = AddLeoAndMia(miaX: 0);

        WalkTo(leo, mia.Transform.Position.X + .6f);

        Assert.Equal(0, mia.Transform.Position.X);
        Assert.True(MathF.Abs(leo.Transform.Position.X) < MinDistance);
    }

    [Fact]
    public void Characters_outside_the_view_do_not_step_aside()
    {
        const float HiddenX = -30;
        var (leo, mia) = AddLeoAndMia(HiddenX);

        WalkTo(leo, mia.Transform.Position.X);

        Assert.Equal(HiddenX, mia.Transform.Position.X);
        Assert.True(MathF.Abs(leo.Transform.Position.X - HiddenX) < MinDistance);
    }

    [Fact]
    public void Character_that_has_fallen_on_another_one_gets_up_before_it_steps_aside()
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        TestCharacters.Add<Human>("Mia");
        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(0, 2), seconds: .5f).Lift().WaitUntil(() => leo.animator.IsInState("Land"));
        float landingX = leo.Transform.Position.X;

        play.WaitUntil(() => !leo.animator.IsInState("Land"));

        Assert.Equal(landingX, leo.Transform.Position.X);

        play.WaitUntil(() => MathF.Abs(leo.Transform.Position.X) > .7f, timeout: 4);
    }

    [Fact]
    public void Character_does_not_step_aside_for_an_item_that_was_taken_away_from_its_holder()
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        var mia = TestCharacters.Add<Human>("Mia", -3);
        var balloon = FlatTestScene.AddBox("Balloon", parent: mia.Transform).Add<DraggableItem>().Transform;
        balloon.Position = new(1.5f, .3f, 0);
        balloon.LocalScale = new(.4f);

        var finger = play.Touch("Leo");

        finger.MoveTo(FlatTestScene.PixelAt(-.5f, .3f), seconds: .5f).Lift().Wait(3);

        Assert.InRange(Vector3.Distance(new(-.5f, 0, 0), leo.Transform.Position), 0, .2f);
    }

    // Adds two characters at a distance from each other. They avoid each other only if they are in view.
    (Human Leo, Human Mia) AddLeoAndMia(float miaX)
    {
        var leo = TestCharacters.Add<Human>("Leo", miaX + 3);
        var mia = TestCharacters.Add<Human>("Mia", miaX);
        new SceneObject(name: "Place").Add<CrowdAvoidance>();
        play.Wait(1);
        return (leo, mia);
    }

    void WalkTo(Human character, float x)
    {
        character.StartTask(Stroll);
        // During the walk, the character cannot be touched.
        character.Require<BoxCollider>().IsEnabled = false;
        play.Wait(7);
        character.Require<BoxCollider>().IsEnabled = true;
        play.Wait(3);

        IEnumerator<Wait> Stroll(CharacterTask task)
        {
            yield return task.GoTo(new(x, 0, 0));
            yield return Wait.Seconds(1);
        }
    }
}
