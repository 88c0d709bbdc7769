namespace Mobbi.RescueAdventure;

/// <summary>Hydrant that sprays water in several directions while pressed.</summary>
public sealed class Hydrant : Component, IPointerDown, IPointerUp
{
    /// <summary>Maximum random deviation of the hydrant's water jets, in degrees.</summary>
    const float MaxDeviation = 5;

    public WaterSquirter[] squirters = [];

    readonly HashSet<PointerEvent> pressingPointers = [];
    Quaternion[] squirtersDirections = [];
    bool isSquirting;

    public void OnPointerDown(PointerEvent pointer)
    {
        pressingPointers.Add(pointer);
        SetSquirting(true);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        pressingPointers.Remove(pointer);
        SetSquirting(pressingPointers.Count > 0);
    }

    protected override void OnStarted() => squirtersDirections = [.. squirters.Select(static nozzle => nozzle.Transform.Rotation)];

    protected override void OnUpdate()
    {
        if (!isSquirting) return;
        for (int i = 0; i < squirters.Length; i++)
        {
            var axis = GameRandom.PointOnSphere();
            float angle = float.DegreesToRadians(GameRandom.Range(-MaxDeviation, MaxDeviation));
            var deviation = Quaternion.CreateFromAxisAngle(axis, angle);
            squirters[i].Transform.Rotation = Quaternion.Concatenate(squirtersDirections[i], deviation);
            squirters[i].UpdatePosition();
        }
    }

    void SetSquirting(bool isOn)
    {
        if (isSquirting == isOn) return;
        isSquirting = isOn;
        foreach (var nozzle in squirters)
        {
            if (isOn) nozzle.Squirt();
            else nozzle.Stop();
        }
    }
}
