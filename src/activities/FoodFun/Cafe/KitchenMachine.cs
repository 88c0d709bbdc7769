namespace Mobbi.FoodFun;

/// <summary>
/// Mixer or oven: opens for whatever is dragged near, and works on what it has when it is shut, until its lid moves again.
/// </summary>
public abstract class KitchenMachine : KitchenStation, IPointerClick
{
    Coroutine? work;

    public bool IsWorking => work is { IsRunning: true };

    public void OnPointerClick(PointerEvent pointer)
    {
        // Not for a tap on the oven's door, which has its own answer.
        if (pointer.Pressed != Object) return;
        Object.Animate("Pulse");
        Sound.Restart("sfx_button_press", Transform);
        Cafe.ResetTimeout();
        HandleTap();
    }

    public override void DragItemHoveredOver() => Open();

    public override void DragItemHoveredAway() => Close();

    public override void AssignItem(SceneObject item)
    {
        base.AssignItem(item);
        Close();
    }

    public override void Open()
    {
        StopWork();
        base.Open();
    }

    public override void Close()
    {
        StopWork();
        base.Close();
    }

    protected override void HandleOnDoorClose()
    {
        if (Item is { } item) BeginWork(item);
    }

    protected void BeginWork(CafeItem item) => Restart(ref work, Work(item));

    protected abstract IEnumerator<Wait> Work(CafeItem item);

    /// <summary>Its noise and its show end.</summary>
    protected virtual void StopWork() => work?.Stop();
}
