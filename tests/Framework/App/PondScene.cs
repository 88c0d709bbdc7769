using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Sub-scene with a duck that can be touched. The player is prompted after five seconds.</summary>
sealed class PondScene : AbstractSubScene
{
    protected override void Build()
    {
        AddController<Pond>().timeOutPeriod = 5;
        var duck = Add("Duck", new(0, 2, 0));
        duck.Add<BoxCollider>().Size = new(3);
        duck.Add<Duck>();
    }
}

/// <summary>Object that can be touched, but does nothing.</summary>
sealed class Duck : AbstractTouchable;
