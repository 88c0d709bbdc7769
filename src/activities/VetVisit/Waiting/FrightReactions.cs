namespace Mobbi.AtTheVet;

/// <summary>Reactions of a startled figure in the vet's yard. Afterwards, the figure soon chooses a new activity.</summary>
sealed class FrightReactions(COIN_Tottle figure)
{
    /// <summary>Coroutine of a task in which a sitting figure jumps from its seat to the floor.</summary>
    public IEnumerator<Wait> JumpUp(FigureTask task)
    {
        yield return task.WaitUntilReady();
        yield return figure.HopTo(task, () => figure.GetFloorPosition(1, -1), seconds: .25f, height: .5f);
        yield return task.PlayGesture(figure.Freak);
        figure.TryPlayAfterTime();
    }

    /// <summary>Coroutine of a task in which a pet hops off the tree and falls to the floor.</summary>
    public IEnumerator<Wait> FallFromTree(FigureTask task)
    {
        yield return task.WaitUntilReady();
        yield return figure.HopTo(task, () => figure.Transform.Position + new Vector3(0, 1, -2), seconds: .3f, height: 1);
        figure.TrySetState(new FallingState(MobbiTottle.FacingCamera));
        yield return task.WaitUntilReady();
        figure.TryPlayAfterTime();
    }
}
