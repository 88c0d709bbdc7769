namespace Mobbi.UnderTheSea;

/// <summary>Component for a diver in the creature garden. While the player drags him, the eyes of the creature follow him.</summary>
public sealed class MaleDiver : Diver
{
    public override void DragEnd(PointerEvent pointer)
    {
        BuildSeaCreatureController.Instance.ReleaseObject(Transform);
        base.DragEnd(pointer);
    }

    protected override IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        BuildSeaCreatureController.Instance.ActiveObject = Transform;
        return base.DragCoroutine(pointer);
    }
}
