namespace Mobbi.UnderTheSea;

/// <summary>Diver in the creature garden. The creature's eyes follow him while the player drags him.</summary>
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
