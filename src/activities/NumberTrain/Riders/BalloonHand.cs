namespace Mobbi.NumberTrain;

/// <summary>Rider's hand that can hold a balloon, with the arm raised.</summary>
/// <param name="armParameter">Animator parameter that raises the arm.</param>
sealed class BalloonHand(TrainKid kid, string armParameter)
{
    /// <summary>Balloon in the hand, or null.</summary>
    public Balloon? Balloon { get; private set; }

    /// <summary>Puts a balloon in the hand and raises the arm.</summary>
    public void Take(Balloon balloon, Transform parent)
    {
        Balloon = balloon;
        balloon.Transform.SetParent(parent, keepWorld: false);
        kid.animator.SetFloat(armParameter, 1);
    }

    /// <summary>Marks the hand as empty and lowers the arm.</summary>
    public void Clear()
    {
        Balloon = null;
        kid.animator.SetFloat(armParameter, 0);
    }

    /// <summary>Lets go of the balloon, which flies away.</summary>
    public void Release()
    {
        var balloon = Balloon.AliveOrNull();
        Clear();
        balloon?.SnapBack();
    }
}
