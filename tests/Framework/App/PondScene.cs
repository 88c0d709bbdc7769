using Mobbi;

namespace Toybox.Framework.Tests;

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

sealed class Duck : AbstractTouchable;
