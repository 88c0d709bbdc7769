namespace Mobbi.NumberTrain;

/// <summary>Hand of a rider, which can hold one balloon. The arm is raised while it does.</summary>
/// <param name="armParameter">Animator parameter that raises the arm.</param>
sealed class BalloonHand(TrainKid kid, string armParameter)
{
    /// <summary>Balloon that the hand holds, or null if the hand is empty.</summary>
    public Balloon? Balloon { get; private set; }

    /// <summary>Puts a balloon into the hand, and raises the arm.</summary>
    public void Take(Balloon balloon, Transform parent)
    {
        Balloon = balloon;
        balloon.Transform.SetParent(parent, keepWorld: false);
        kid.animator.SetFloat(armParameter, 1);
    }

    /// <summary>Marks the hand as empty, and lowers the arm.</summary>
    public void Clear()
    {
        Balloon = null;
        kid.animator.SetFloat(armParameter, 0);
    }

    /// <summary>Lets go of the balloon, which returns to its place.</summary>
    public void Release()
    {
        var balloon = Balloon.AliveOrNull();
        Clear();
        balloon?.SnapBack();
    }
}
