namespace Toybox.Examples.Shelves;

/// <summary>Gallery pages of bathroom, cleaning and medical items.</summary>
static class HouseholdShelves
{
    public static void Register()
    {
        ShelfPage.Register("Bathroom", columns: 7, () =>
        [
            Toy.Bath(), Toy.Bath(Palette.Blossom, isFull: false), Toy.Shower(), Toy.WashBasin(), Toy.Toilet(), Toy.Potty(),
            Toy.WashingMachine(),
            Toy.BathroomCabinet(), Toy.Soap(), Toy.SoapBottle(), Toy.Shampoo(), Toy.Foam(), Toy.Sponge(), Toy.RubberDuck(),
            Toy.Towels(), Toy.HungTowel(), Toy.BathMat(), Toy.Toothbrush(), Toy.Toothpaste(), Toy.ToothMug(), Toy.Hairdryer(),
            Toy.Comb(), Toy.Hairbrush(), Toy.ToiletPaper(), Toy.LaundryBasket(), Toy.BathroomScales(),
        ]);
        ShelfPage.Register("To clean and to dig", columns: 7, () =>
        [
            Toy.Broom(), Toy.Mop(), Toy.MopBucket(), Toy.Dustpan(), Toy.Duster(), Toy.SprayBottle(), Toy.Hoover(),
            Toy.Bin(), Toy.RecyclingBin(), Toy.WateringCan(), Toy.Rake(), Toy.GardenFork(), Toy.Shovel(), Toy.Trowel(),
            Toy.Shears(), Toy.Wheelbarrow(), Toy.GardenHose(), Toy.TrafficCone(), Toy.RoadBarrier(), Toy.FireExtinguisher(), Toy.Hydrant(),
            Toy.HardHat(),
        ]);
        ShelfPage.Register("Doctor and vet", columns: 7, () =>
        [
            Toy.Stethoscope(), Toy.Thermometer(), Toy.Plaster(), Toy.Bandage(), Toy.Syringe(), Toy.Medicine(), Toy.Otoscope(),
            Toy.KneeHammer(), Toy.HeightMeasure(), Toy.EyeChart(), Toy.XRay(), Toy.DoctorsBag(), Toy.Clipboard(), Toy.ExaminationCouch(),
            Toy.Germ(), Toy.PetBasket(), Toy.PetCarrier(), Toy.PetBrush(), Toy.PetCollar(),
        ]);
    }
}
