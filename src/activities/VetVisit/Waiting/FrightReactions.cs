namespace Mobbi.AtTheVet;

/// <summary>Reactions of a startled figure in the vet's yard. The figure soon chooses a new activity afterwards.</summary>
sealed class FrightReactions(COIN_Tottle figure)
{
    /// <summary>Task coroutine that makes a sitting figure jump from its seat to the floor.</summary>
    public IEnumerator<Wait> JumpUp(FigureTask task)
    {
        yield return task.WaitUntilReady();
        yield return figure.HopTo(task, () => figure.GetFloorPosition(1, -1), seconds: .25f, height: .5f);
        yield return task.PlayGesture(figure.Freak);
        figure.TryPlayAfterTime();
    }

    /// <summary>Task coroutine that makes a pet hop off the tree and fall to the floor.</summary>
    public IEnumerator<Wait> FallFromTree(FigureTask task)
    {
        yield return task.WaitUntilReady();
        yield return figure.HopTo(task, () => figure.Transform.Position + new Vector3(0, 1, -2), seconds: .3f, height: 1);
        figure.TrySetState(new FallingState(MobbiTottle.FacingCamera));
        yield return task.WaitUntilReady();
        figure.TryPlayAfterTime();
    }
}
