using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class AnimalEarTests
{
    public AnimalEarTests() => World.Start();

    [Fact]
    public void Both_ears_flick_together_more_often_on_small_figures_than_on_animals()
    {
        AssertFlicks<MobbiAnimalEars>(expectedLeft: 300, expectedRight: 420, expectedBoth: 280);
        AssertFlicks<TottleAnimalEars>(expectedLeft: 300, expectedRight: 300, expectedBoth: 400);

        static void AssertFlicks<T>(int expectedLeft, int expectedRight, int expectedBoth) where T : AbstractAnimalEars, new()
        {
            var (left, right, both) = CountFlicks<T>();
            AssertNear(expectedLeft, left);
            AssertNear(expectedRight, right);
            AssertNear(expectedBoth, both);
        }

        static void AssertNear(int expected, int actual)
        {
            const int Tolerance = 59;
            Assert.InRange(actual, expected - Tolerance, expected + Tolerance);
        }
    }

    /// <summary>
    /// Makes an animal flick its ears a thousand times. Returns the numbers of flicks with only the left ear, only the right ear, and both
    /// ears.
    /// </summary>
    static (int Left, int Right, int Both) CountFlicks<T>() where T : AbstractAnimalEars, new()
    {
        var rabbit = new SceneObject(name: "Rabbit");
        var animator = rabbit.Add<Animator>(static animator => animator.Controller =
            new("Ears", new AnimatorLayer("All", AnimatorState.Else(Clip.Loop("Still", seconds: 1, static (_, _) => { }))))
            {
                Triggers = ["DoEarFlick_L", "DoEarFlick_R"],
            });
        var ears = rabbit.Add<T>();
        int left = 0;
        int right = 0;
        int both = 0;
        for (int i = 0; i < 1000; i++)
        {
            ears.RandomEarFlick();
            bool isLeft = animator.GetBool("DoEarFlick_L");
            bool isRight = animator.GetBool("DoEarFlick_R");
            if (isLeft && isRight) both++;
            else if (isLeft) left++;
            else if (isRight) right++;
            animator.ResetTrigger("DoEarFlick_L");
            animator.ResetTrigger("DoEarFlick_R");
        }
        return (left, right, both);
    }
}
