using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

/// <summary>What both the counter and the toilet ask of those who come to them.</summary>
static class Guests
{
    public static bool HasEmptyHands(this TSG_Tottle guest) =>
        guest.FoodHoldPoint?.Attached is null && guest.JuiceHoldPoint?.Attached is null;

    /// <summary>Jumps from its seat to the ground nearby. The seat is free when it lands, whatever has become of the errand.</summary>
    /// <param name="name">Of the mark that it aims at.</param>
    public static Wait JumpDown(this Errand errand, Transform seat, float x, float z, string name) => errand.Step(done =>
    {
        var target = new SceneObject(name);
        target.Transform.Position = seat.Position.Add(x: x, z: z) with { Y = errand.Figure.GroundLevel };
        bool jumps = errand.Figure.JumpUntouched(target.Transform, doOnComplete: done + errand.Figure.Detach);
        target.Destroy();
        return jumps;
    });
}
