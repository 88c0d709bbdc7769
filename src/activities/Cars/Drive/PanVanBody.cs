using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Body of the player's car on the desert road, built from the base and top that the player has chosen.</summary>
sealed class PanVanBody(C_PanVan car)
{
    /// <summary>Current base and top of the car, or null if it has not been built yet.</summary>
    Car? design;

    public ComponentType_Base Base { get; private set; } = null!;

    public ComponentType_Top Top { get; private set; } = null!;

    /// <summary>Position of the car's front end at ground level, in world space.</summary>
    public Vector3 FrontEnd
    {
        get
        {
            bool isSmall = Base.baseType == CarSelector.BaseType.Small;
            float halfLength = isSmall ? CarBase.SmallHalfLength : CarBase.BigHalfLength;
            return car.Transform.Position.Add(x: halfLength * Base.Transform.UnitScale);
        }
    }

    RainbowTrail Rainbow => car.rainbowBoost;

    /// <summary>Builds the car from a base and a top. Has no effect if the car already has them.</summary>
    public void SetParts(Car newDesign)
    {
        if (newDesign == design) return;
        design = newDesign;
        Remove();
        Build(newDesign);
        UseSoundsOfTop();
        Rainbow.Transform.Parent = Top.RainbowPoint;
        Rainbow.Transform.SetLocalTransform(default, Angle.Euler(0, -90, 0), Vector3.One);
    }

    /// <summary>Destroys the car's current body, but keeps the driver and the rainbow.</summary>
    void Remove()
    {
        car.Driver.AliveOrNull()?.LeaveSeat();
        Rainbow.Transform.Parent = car.Transform;
        Base.AliveOrNull()?.Object.Destroy();
    }

    void Build(Car newDesign)
    {
        var body = car.anim.animator.Object.AddChild("Car", angles: new(0, 90, 0));
        body.Transform.Sizing = Sizing.Toy;
        newDesign.Build(body);
        Base = body.Require<ComponentType_Base>();
        Base.Spinning.IsEnabled = false;
        Top = body.RequireInChildren<ComponentType_Top>();
    }

    void UseSoundsOfTop()
    {
        var anim = car.anim;
        anim.engineRevSound = Top.RevSound;
        anim.engineLoopSound = Top.EngineLoopSound;
        anim.hornSound = Top.HornSound;
        anim.sirenSound = Top.carSiren == ComponentType_Top.CarSirenID.None ? null : $"{Top.carSiren}";
        if (Top.SirenLight is { } siren) siren.EventPlaySiren += _ => anim.Siren();
    }
}
