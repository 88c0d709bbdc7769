using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AnimatorAliasTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Aliases_work_for_parameters_and_states()
    {
        var animator = TestCharacters.Add<Human>("Mei").animator!;
        animator.Controller = animator.Controller.WithAliases("IsSitting = isSitting", "Sitting = Sit", "DoWave = Wave");

        animator.SetBool("IsSitting", true);
        play.Wait(.1f);
        Assert.True(animator.IsInState("Sitting"));
        Assert.True(animator.IsInState("Sit"));

        animator.SetTrigger("DoWave");
        play.Wait(.1f);
        Assert.True(animator.IsInState("Wave"));
        Assert.False(animator.IsInState("Sitting"));
    }

    [Fact]
    public void Misspelt_alias_throws()
    {
        var controller = TestCharacters.Add<Human>("Mei").animator!.Controller;
        Assert.Throws<ArgumentException>(() => controller.WithAliases("DoWave = Waev").States);
    }
}
