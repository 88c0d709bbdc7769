using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Test controller for the pond sub-scene. Counts the idle prompts, preparations and coroutine steps.</summary>
sealed class Pond : AbstractSceneController<Pond>
{
    public int prompts;
    public int steps;
    public int preparations;

    public override void HandleTimeOut() => prompts++;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Routines.Add(RunCoroutine(Work()));
        Sequences.Add(Tweening.Sequence(this).Wait(100).Append(() => steps = -1));
    }

    protected override void Prepare() => preparations++;

    IEnumerator<Wait> Work()
    {
        while (true)
        {
            steps++;
            yield return Wait.NextFrame;
        }
    }
}
