namespace Mobbi.UnderTheSea;

/// <summary>The diver who watches the building.</summary>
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
