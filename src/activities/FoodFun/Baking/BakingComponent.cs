namespace Mobbi.FoodFun;

/// <summary>Base class for components of the baking game, with access to the game controller.</summary>
public abstract class BakingComponent : Component
{
    protected const float Unit = TimeToBakeController.Unit;

    /// <summary>Height that the mixer and the oven drop into view from, in units.</summary>
    const float DropHeight = 14;

    protected static TimeToBakeController Game => TimeToBakeController.Instance!;

    /// <summary>Drops a kitchen machine into view with a bounce.</summary>
    protected Coroutine DropMachineIn(Transform machine)
    {
        machine.Object.IsActive = true;
        Game.PlayAudio(TimeToBakeController.AudioId.Item_Transition);
        return Over(.7f, progress => machine.LocalPosition = new(0, DropHeight * (1 - Easing.Bounce.Out(progress)), 0));
    }

    /// <summary>Lifts a kitchen machine off-screen, and deactivates it.</summary>
    protected Coroutine LiftMachineOut(Transform machine)
    {
        float startHeight = machine.LocalPosition.Y;
        return Over(.4f, progress =>
        {
            float eased = MathF.Max(Easing.Back.In(progress), 0);
            machine.LocalPosition = new(0, Blend.Lerp(startHeight, DropHeight, eased), 0);
        }, onComplete: () => machine.Object.IsActive = false);
    }
}
