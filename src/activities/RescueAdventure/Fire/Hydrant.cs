namespace Mobbi.RescueAdventure;

/// <summary>Sprays to all sides for as long as a finger holds it.</summary>
public sealed class Hydrant : Component, IPointerDown, IPointerUp
{
    /// <summary>Degrees.</summary>
    const float Wobble = 5;

    public WaterSquirter[] squirters = [];

    Quaternion[] squirtersDirections = [];
    bool isSquirting;

    public void OnPointerDown(PointerEvent pointer) => Turn(isOn: true);

    public void OnPointerUp(PointerEvent pointer) => Turn(isOn: false);

    protected override void OnStarted() => squirtersDirections = [.. squirters.Select(static nozzle => nozzle.Transform.Rotation)];

    protected override void OnUpdate()
    {
        if (!isSquirting) return;
        for (int i = 0; i < squirters.Length; i++)
        {
            var aside = Quaternion.CreateFromAxisAngle(Chance.OnSphere(), float.DegreesToRadians(Chance.Range(-Wobble, Wobble)));
            squirters[i].Transform.Rotation = Quaternion.Concatenate(squirtersDirections[i], aside);
            squirters[i].UpdatePosition();
        }
    }

    void Turn(bool isOn)
    {
        if (isSquirting == isOn) return;
        isSquirting = isOn;
        foreach (var nozzle in squirters)
            if (isOn) nozzle.Squirt();
            else nozzle.Stop();
    }
}
