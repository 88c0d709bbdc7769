using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Test sub-scene with a touchable duck. An idle player is prompted after five seconds.</summary>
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

/// <summary>Test object that can be touched, but does not react.</summary>
sealed class Duck : AbstractTouchable;
