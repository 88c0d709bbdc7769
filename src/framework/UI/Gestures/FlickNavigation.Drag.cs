namespace Mobbi.UI;

// What a finger does to the row.
partial class FlickNavigation
{
    public void OnPointerDown(PointerEvent finger)
    {
        if (dragging || Pointers.HitsAt(finger.Position) is [var hit, ..] && hit.Object != Object) return;
        (dragging, draggingID) = (true, finger.Id);
        moves.Cancel();
        (initInputPos, initFirstBoxCanvasPos, fingerTravelled, tapCancelled) = (finger.Position, FirstX, 0, false);
        flick.Begin(this, finger.Position.X * canvasScale);
        draggedBox = panels[Nearest] is var middle && middle.Contains(finger.Position) ? middle : null;
        draggedBox?.Object.Get<FlickMenuPanel>()?.BoxFingerDown(finger.Position);
    }

    public void OnDrag(PointerEvent finger)
    {
        if (!dragging || finger.Id != draggingID) return;
        flick.Follow(finger.Position.X * canvasScale);
        var way = (finger.Position - initInputPos) * canvasScale;
        fingerTravelled = MathF.Max(fingerTravelled, way.Length());
        if (!tapCancelled && fingerTravelled > minFlickDistance && draggedBox is not null)
        {
            draggedBox.Object.Get<FlickMenuPanel>()?.BoxFingerUp(finger.Position);
            tapCancelled = true;
        }
        float x = initFirstBoxCanvasPos + way.X, last = -spacing * (panels.Count - 1);
        // Beyond its ends the row follows half as far.
        FirstX = x < last ? (x + last) / 2 : x > 0 ? x / 2 : x;
    }

    public void OnPointerUp(PointerEvent finger)
    {
        if (!dragging || finger.Id != draggingID) return;
        float speed = flick.End(finger.Position.X * canvasScale);
        if (fingerTravelled < minFlickDistance) Tap(finger.Position);
        else if (MathF.Abs(speed) < SlowestFlick) Settle();
        else if (speed > 0) FlickRight(speed);
        else FlickLeft(speed);
        draggedBox?.Object.Get<FlickMenuPanel>()?.BoxFingerUp(finger.Position);
        (dragging, draggingID) = (false, -1);
    }
}
