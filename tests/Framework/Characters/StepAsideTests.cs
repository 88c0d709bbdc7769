using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class StepAsideTests
{
    // Minimum distance between two characters after one of them has stepped aside, in units.
    const float MinDistance = .75f;

    // Z coordinate of objects that are hidden behind Leo.
    const float BehindLeo = 1.5f;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Theory]
    [InlineData(1, MinDistance)]
    [InlineData(2, 1.1f)]
    public void Character_that_is_dropped_on_another_one_steps_aside(float width, float minDistance)
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        AddCrowd(width);

        DropAt(leo, 0);

        Assert.True(MathF.Abs(leo.Transform.Position.X) >= minDistance);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Characters_stay_when_another_one_is_dropped_on_them(float width)
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        Human[] crowd = AddCrowd(width);
        List<Vector3> startPositions = [.. GetPositions()];

        var finger = play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Wait(1);
        Assert.Equal(startPositions, GetPositions());
        Assert.Equal(0, leo.Transform.Position.X, .5f);

        finger.Lift().Wait(3);
        Assert.Equal(startPositions, GetPositions());

        IEnumerable<Vector3> GetPositions() => crowd.Select(static character => character.Transform.Position);
    }

    [Fact]
    public void Character_that_is_dropped_on_a_loose_item_steps_aside()
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        var teddy = FlatTestScene.AddBox("Teddy bear").Add<DraggableItem>().Transform;
        teddy.Position = new(0, .3f, 0);
        teddy.LocalScale = new(.5f);

        DropAt(leo, 0);

        Assert.InRange(MathF.Abs(leo.Transform.Position.X), .4f, 1.5f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Character_steps_aside_through_a_sensor_but_not_through_the_touch_area_of_a_visible_object(bool isVisible)
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        TestCharacters.Add<Human>("Mia");
        SceneObject truck = new("Truck");
        truck.AddChild("Wheels").AddTouchArea(new(30, 2, .1f), new(0, 0, -.2f));
        if (isVisible) truck.AddChild("Body").Add<ModelRenderer>();

        DropAt(leo, 0);

        bool hasSteppedAside = MathF.Abs(leo.Transform.Position.X) >= MinDistance;
        Assert.Equal(!isVisible, hasSteppedAside);
    }

    [Fact]
    public void Character_that_hides_a_sitting_one_steps_aside()
    {
        const float StoolX = -2;
        var stool = TestCharacters.CreatePeg<BaseSnapPeg>("Stool", StoolX, 0);
        stool.IsSitPegForHuman = true;
        stool.Transform.Position = new(StoolX, 0, BehindLeo);
        TestCharacters.Add<Human>("Sitter").SitOn(stool);
        play.Wait(1);
        var leo = TestCharacters.Add<Human>("Leo", 4);

        DropAt(leo, StoolX);

        AssertCanBeTouched("Sitter");
        Assert.True(MathF.Abs(leo.Transform.Position.X - StoolX) > .2f);
    }

    [Fact]
    public void Character_that_hides_a_held_item_steps_aside()
    {
        const float DropX = 1.9f;
        var mia = TestCharacters.Add<Human>("Mia", configure: static mia => mia.Transform.Position = new(1, 0, BehindLeo));
        AddHeldItem("Bucket", mia, new(1.6f, .3f, BehindLeo));
        play.Wait(1);
        var leo = TestCharacters.Add<Human>("Leo", 4);

        DropAt(leo, DropX);

        AssertCanBeTouched("Bucket");
        Assert.True(MathF.Abs(leo.Transform.Position.X - DropX) > .2f);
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
        const float DropX = -.5f;
        var leo = TestCharacters.Add<Human>("Leo", 3);
        var mia = TestCharacters.Add<Human>("Mia", -3);
        AddHeldItem("Balloon", mia, new(1.5f, .3f, 0));

        DropAt(leo, DropX);

        Assert.InRange(Vector3.Distance(new(DropX, 0, 0), leo.Transform.Position), 0, .2f);
    }

    // Adds three characters at the same position, one of them on a chair.
    static Human[] AddCrowd(float miaWidth)
    {
        var mia = TestCharacters.Add<Human>("Mia");
        var sitter = TestCharacters.Add<Human>("Sitter");
        var tom = TestCharacters.Add<Human>("Tom");
        mia.Require<BoxCollider>().Size = new(miaWidth, 1, miaWidth);
        sitter.SitOn(TestCharacters.CreateChair());
        return [mia, sitter, tom];
    }

    static void AddHeldItem(string name, Human holder, Vector3 position)
    {
        var item = FlatTestScene.AddBox(name, parent: holder.Transform).Add<DraggableItem>().Transform;
        item.Position = position;
        item.LocalScale = new(.4f);
    }

    // Drops a character just above the ground, and waits until it has stepped aside.
    void DropAt(Human character, float x) =>
        play.Touch(character.Name).MoveTo(FlatTestScene.PixelAt(x, .3f), seconds: .5f).Lift().Wait(3);

    // GetTouchPoint throws an exception if the object cannot be touched at any point.
    void AssertCanBeTouched(string name) => Assert.Null(Record.Exception(() => play.GetTouchPoint(name)));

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
