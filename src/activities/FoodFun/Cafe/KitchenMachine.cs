namespace Mobbi.FoodFun;

/// <summary>
/// Base class for the café's mixer and oven. Opens when an item is dragged near it, and starts working once it has closed with an item
/// inside. Moving the lid or door interrupts the work.
/// </summary>
public abstract class KitchenMachine : KitchenStation, IPointerClick
{
    Coroutine? work;

    public bool IsWorking => work is { IsRunning: true };

    public void OnPointerClick(PointerEvent pointer)
    {
        // Ignores taps on the oven door, which also arrive here but have their own handler.
        if (pointer.Pressed != Object) return;
        Object.TriggerAnimation("Pulse");
        Sound.Restart("sfx_button_press", Transform);
        Cafe.ResetTimeout();
        HandleTap();
    }

    /// <summary>Sets the lid or door of the machine, and its opening and closing sounds.</summary>
    /// <param name="openAngles">Euler angles of the open lid or door, in degrees.</param>
    public void SetDoor(SceneObject door, Vector3 openAngles, string openSound, string closeSound)
    {
        doorTransform = door.Transform;
        fullyOpenAngles = openAngles;
        openSxfID = openSound;
        closeSfxID = closeSound;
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
        StopProcessing();
        base.Open();
    }

    public override void Close()
    {
        StopProcessing();
        base.Close();
    }

    protected override void HandleOnDoorClose()
    {
        if (Item is { } item) StartProcessing(item);
    }

    protected void StartProcessing(CafeItem item) => Restart(ref work, ProcessItem(item));

    protected abstract IEnumerator<Wait> ProcessItem(CafeItem item);

    /// <summary>Stops the machine's work, along with its sound and effects.</summary>
    protected virtual void StopProcessing() => work?.Stop();
}
