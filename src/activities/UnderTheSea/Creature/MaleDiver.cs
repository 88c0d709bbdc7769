namespace Mobbi.UnderTheSea;

/// <summary>Component for a diver in the creature garden. While the player drags him, the eyes of the creature follow him.</summary>
public sealed class MaleDiver : Diver
{
    public override void DragEnd(PointerEvent eventData)
    {
        BuildSeaCreatureController.Instance.ReleaseObject(Transform);
        base.DragEnd(eventData);
    }

    protected override IEnumerator<Wait> DragCoroutine(PointerEvent eventData)
    {
        BuildSeaCreatureController.Instance.ActiveObject = Transform;
        return base.DragCoroutine(eventData);
    }
}
