using static Mobbi.AtTheVet.HotelToys;

namespace Mobbi.AtTheVet;

/// <summary>Builds the pet hotel with its five boxes, each with a cushion and a door.</summary>
sealed class HotelBoxes(SubScene scene)
{
    /// <summary>Distance from the centre of a box back to its pet, in units.</summary>
    public const float CushionZ = .45f;

    public PickPetHotel Build()
    {
        var hotel = scene.Add<PickPetHotel>(new(0, 0, 1), name: "Pet hotel");
        Colour[] colours = [Palette.Sky, Palette.Honey, Palette.Lime, Palette.Blossom, Palette.Plum];
        Vector3 left = new(-BoxWidth, 0, 0);
        Vector3 centre = default;
        Vector3 right = new(BoxWidth, 0, 0);
        Vector3 up = new(0, BoxHeight, 0);
        hotel.configs =
        [
            [left, left + up, centre, centre + up, right],
            [right + up, left, left + up, right, centre],
            [centre, right, centre + up, right + up, left],
        ];
        hotel.petBoxes =
            [.. colours.Select((colour, i) => AddPetBox(hotel.Transform, colour, hotel.configs[0][i], isTall: i == colours.Length - 1))];
        hotel.roof = scene.Add(Roof, new(0, 2 * BoxHeight, 0), parent: hotel.Transform).Transform;
        hotel.particles = AddSmoke();
        return hotel;
    }

    PickPetBox AddPetBox(Transform hotel, Colour colour, Vector3 position, bool isTall)
    {
        // Distance between the door and each edge of the box, in units.
        const float DoorInset = .15f;
        Vector3 doorSize = new(BoxWidth - 2 * DoorInset, GetBoxHeight(isTall) - 2 * DoorInset, .2f);
        var box = scene.Add(CreateBox(colour, isTall), position, parent: hotel);
        Vector3 hinge = new(-BoxWidth / 2 + DoorInset, .16f, -BoxDepth / 2 - .02f);
        var doorModel = scene.Add(CreateDoor(colour, isTall), hinge, parent: box.Transform, name: "Box door");
        return box.Add<PickPetBox>(petBox =>
        {
            petBox.isTall = isTall;
            petBox.attachPoint = scene.AddAttachPoint<AttachPoint>("Cushion", new(0, .34f, CushionZ), isSeat: false, parent: box.Transform);
            doorModel.WithBoxCollider(doorSize, new(BoxWidth / 2 - DoorInset, doorSize.Y / 2, 0));
            petBox.door = doorModel.Add<PickBoxDoor>(door =>
            {
                door.swingingTransform = doorModel.Transform;
                // At this angle, an open door does not hide the pet in the next box.
                door.openRotation = new(0, 95, 0);
            });
        });
    }

    ParticleSystem AddSmoke()
    {
        var smoke = scene.Add(ParticleEffect.Smoke, new(0, 2.5f, -.6f)).Require<ParticleSystem>();
        smoke.Loops = false;
        smoke.PlaysOnStart = false;
        smoke.Rate = 0;
        smoke.Bursts.Add(new(0, 24));
        smoke.Shape = EmissionShape.Cone(angle: 80, radius: 3);
        return smoke;
    }
}
