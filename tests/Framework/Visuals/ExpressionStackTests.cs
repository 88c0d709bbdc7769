using Mobbi;
using static Mobbi.HumanExpression;

namespace Toybox.Framework.Tests;

/// <summary>Tests for a face's stack of expressions, of which the latest one is shown. The default expression is a smile.</summary>
public sealed class ExpressionStackTests : HumanFaceFixture
{
    readonly MobbiHumanFace face;

    public ExpressionStackTests()
    {
        face = AddFace<MobbiHumanFace>();
        World.Simulate(.1f);
    }

    [Fact]
    public void Latest_expression_is_shown()
    {
        AssertExpression(Smiling);

        face.PushExpression(Laughing, duration: 2, overwriteAllPrevious: false);
        World.Simulate(1);
        AssertExpression(Laughing);

        face.PushExpression(Surprised, duration: 1, overwriteAllPrevious: false);
        World.Simulate(.9f);
        AssertExpression(Surprised);
    }

    [Fact]
    public void Previous_expression_returns_and_lasts_its_full_time()
    {
        face.PushExpression(Laughing, duration: 2, overwriteAllPrevious: false);
        World.Simulate(1);
        face.PushExpression(Surprised, duration: 1, overwriteAllPrevious: false);

        World.Simulate(1 + 1.9f);
        AssertExpression(Laughing);

        World.Simulate(.3f);
        AssertExpression(Smiling);
    }

    [Fact]
    public void Expression_can_replace_all_previous_ones()
    {
        face.DefaultExpression = Happy;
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
        face.PopExpression();
        face.PushExpression(Sad, duration: 9, overwriteAllPrevious: false);
        face.ClearExpressions();
        World.Simulate(.1f);

        AssertExpression(Smiling);
    }

    [Fact]
    public void Expression_of_an_inactive_face_lasts_its_full_time_after_the_activation()
    {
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
