using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>Builds the customer prefabs. Each customer wants a different car.</summary>
sealed class CustomerPrefabs(Scene scene, BuildACarSelectionPanel panel)
{
    public BuildACarCustomer Add(DriverType type, BaseType dreamBase, TopType dreamTop)
    {
        var person = AddPerson(type);
        var item = AddDraggableItem(person);
        var customer = person.Add<BuildACarCustomer>();
        customer.SnapHole = item.snapHole;
        customer.driverType = type;
        customer.thoughtBubblePosition = person.AddChild("Thought bubble anchor", new(0, 3.3f, 0)).Transform;
        var bases = panel.carBases.Cast<BuildACarCarComponentBase>();
        var tops = panel.carTops.Concat(panel.vanTops).Cast<BuildACarCarComponentTop>();
        customer.carBaseDreamComponent = bases.First(part => part.componentTypeBase.baseType == dreamBase);
        customer.carTopDreamComponent = tops.First(part => part.componentTypeTop.topType == dreamTop);
        var dreamCar = new Portrait(new Car(dreamBase, dreamTop)) { Width = 512, Yaw = CarPartPrefabs.PictureYaw };
        customer.dreamCarSprite = dreamCar.CreateTexture();
        return customer;
    }

    SceneObject AddPerson(DriverType type)
    {
        var person = scene.Add(Toy.RoundPerson(CarDrivers.All[type]), name: $"Customer {type}");
        person.IsActive = false;
        person.Require<Animator>().Controller = BuildingSiteAnimators.Customer;
        person.AddHeadController<MobbiCharacterHead>();
        person.AddFaceController<MobbiHumanFace>();
        person.Add<PersonSounds>();
        return person;
    }

    static DraggableItem AddDraggableItem(SceneObject person)
    {
        var item = person.Add<DraggableItem>();
        item.snapHole = person.AddChild("Hole").Add<BaseSnapHole>();
        item.dragRotation = new(0, 180, 0);
        return item;
    }
}
