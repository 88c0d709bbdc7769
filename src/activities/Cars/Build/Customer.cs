namespace Mobbi.Cars;

/// <summary>Component for a person that the player can drag, with facial expressions for falling, waving and cheering.</summary>
public class Customer : DraggableHuman
{
    public void Celebration() => React("Celebrate", HumanExpression.Singing, seconds: 2.5f, lookSeconds: 3);

    public override void Drop()
    {
        base.Drop();
        humanFace.PushExpression(HumanExpression.Surprised, duration: .8f, overwriteAllPrevious: true);
    }

    protected override void Wave(Transform target)
    {
        base.Wave(target);
        humanFace.PushExpression(HumanExpression.Excited, duration: 2, overwriteAllPrevious: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        walkToHangHeight = .3f;
    }
}
