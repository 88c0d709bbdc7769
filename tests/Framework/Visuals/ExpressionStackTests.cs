using Mobbi;
using static Mobbi.HumanExpression;

namespace Toybox.Framework.Tests;

public sealed class ExpressionStackTests : HumanFaceFixture
{
    [Fact]
    public void Latest_expression_is_shown_first_and_the_previous_one_then_lasts_its_full_time()
    {
        var face = AddFace<MobbiHumanFace>();
        World.Simulate(.1f);
        AssertExpression(Smiling);

        face.PushExpression(Laughing, duration: 2, overwriteAllPrevious: false);
        World.Simulate(1);
        AssertExpression(Laughing);

        face.PushExpression(Surprised, duration: 1, overwriteAllPrevious: false);
        World.Simulate(.9f);
        AssertExpression(Surprised);

        World.Simulate(2);
        AssertExpression(Laughing);

        World.Simulate(.3f);
        AssertExpression(Smiling);
    }

    [Fact]
    public void Expression_can_replace_all_previous_ones()
    {
        var face = AddFace<MobbiHumanFace>();
        face.DefaultExpression = Happy;
        World.Simulate(.1f);

        face.PushExpression(Sad, duration: 9, overwriteAllPrevious: false);
        face.PushExpression(Silly, duration: 9, overwriteAllPrevious: false);
        face.PushExpression(Angry, duration: .5f, overwriteAllPrevious: true);
        World.Simulate(.4f);
        AssertExpression(Angry);

        World.Simulate(.3f);
        AssertExpression(Happy);
    }

    [Fact]
    public void Cleared_expressions_are_no_longer_shown()
    {
        var face = AddFace<MobbiHumanFace>();
        World.Simulate(.1f);

        face.PopExpression();
        face.PushExpression(Sad, duration: 9, overwriteAllPrevious: false);
        face.ClearExpressions();
        World.Simulate(.1f);

        AssertExpression(Smiling);
    }

    [Fact]
    public void Expression_of_an_inactive_face_lasts_its_full_time_after_the_activation()
    {
        var face = AddFace<MobbiHumanFace>();
        World.Simulate(.1f);
        head.IsActive = false;
        face.PushExpression(Yawning, duration: 1, overwriteAllPrevious: false);
        World.Simulate(2);
        head.IsActive = true;
        World.Simulate(.5f);
        AssertExpression(Yawning);

        World.Simulate(.7f);
        AssertExpression(Smiling);
    }
}
