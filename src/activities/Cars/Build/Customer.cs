namespace Mobbi.Cars;

/// <summary>Person that the player can drag, with facial expressions for falling, waving and cheering.</summary>
public class Customer : DraggableHuman
{
    public void Celebration() => React("Celebrate", HumanExpression.Singing, seconds: 2.5f, lookSeconds: 3);

    public override void Drop()
    {
        base.Drop();
        ShowExpression(HumanExpression.Surprised, seconds: .8f);
    }

    protected override void Wave(Transform target)
    {
        base.Wave(target);
        ShowExpression(HumanExpression.Excited, seconds: 2);
    }

    /// <summary>Replaces the customer's facial expression for a number of seconds.</summary>
    protected void ShowExpression(Vector3 expression, float seconds) =>
        humanFace.PushExpression(expression, seconds, overwriteAllPrevious: true);

    protected override void OnCreated()
    {
        base.OnCreated();
        walkToHangHeight = .3f;
    }
}
