namespace Mobbi.WorldAnimals;

/// <summary>Lets the player push the surfer's van along the road, and measures its speed.</summary>
sealed class VanDrag(SurferVan van, VanDrive drive, VanEngine engine)
{
    /// <summary>Interval between measurements of the van's speed, in seconds.</summary>
    const float MeasurementInterval = .05f;

    Coroutine? measurement;
    PointerEvent? activePointer;
    Plane plane;
    float pointerStartX;
    float vanStartX;

    /// <summary>Whether a pointer is pressed on the van. Other pointers are ignored meanwhile.</summary>
    public bool IsActive => activePointer is { IsDown: true };

    public void Begin(PointerEvent pointer)
    {
        activePointer = pointer;
        drive.Speed = 0;
        plane = DragPlane.CreateThrough(van.Transform.Position);
        vanStartX = van.Transform.Position.X;
        pointerStartX = plane.GetPointUnder(pointer, Camera.Main)?.X ?? vanStartX;
        van.Restart(ref measurement, MeasureSpeed(pointer));
    }

    IEnumerator<Wait> MeasureSpeed(PointerEvent pointer)
    {
        engine.Start();
        while (IsDraggedBy(pointer))
        {
            float previousX = van.Transform.Position.X;
            yield return Wait.Seconds(MeasurementInterval);
            // The speed is positive towards the left, the direction in which the van drives.
            drive.Speed = (previousX - van.Transform.Position.X) / MeasurementInterval;
            engine.SetSpeed(drive.Speed);
        }
    }

    public bool IsDraggedBy(PointerEvent pointer) => pointer == activePointer;

    /// <summary>Moves the van horizontally with the pointer.</summary>
    public void Follow(PointerEvent pointer)
    {
        if (plane.GetPointUnder(pointer, Camera.Main) is { } point)
            van.Transform.Position = van.Transform.Position with { X = vanStartX + point.X - pointerStartX };
    }

    public void End()
    {
        Cancel();
        measurement?.Stop();
    }

    public void Cancel() => activePointer = null;
}
