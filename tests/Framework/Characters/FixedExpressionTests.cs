using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class FixedExpressionTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Latest_expression_replaces_the_previous_one_and_ends_in_a_smile()
    {
        var mei = TestCharacters.Add<Human>("Mei",
            configure: static human => human.faceExpressionTracker = human.Object.AddChild("Mark").Transform);
        mei.ExpressionChange(HumanExpression.Singing, seconds: 1);
        play.Wait(.5f);
        mei.ExpressionChange(HumanExpression.Screaming, seconds: 1);
        play.Wait(.9f);
        Assert.Equal(HumanExpression.Screaming, mei.faceExpressionTracker!.LocalPosition);

        play.Wait(.2f);
        Assert.Equal(HumanExpression.Smiling, mei.faceExpressionTracker.LocalPosition);
    }
}
