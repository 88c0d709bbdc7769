using static Mobbi.DoctorDoctor.DDPatientSelector;
using static Mobbi.DoctorDoctor.DDPatientSelector.CharacterId;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class PatientSelectorTests
{
    [Fact]
    public void The_chosen_family_comes_first_in_every_room_and_the_others_follow_in_order()
    {
        SetParentAndChild(Rulla, Harlo);
        Assert.Equal((Rulla, Harlo), GetParentAndChild());
        GetParentChildPairSequentially();
        Assert.Equal([(Bexter, Niva), (Tamsa, Ekwa)], [GetNext(), GetNext()]);
        Assert.Equal((Rulla, Harlo), GetParentAndChild());
        Reset();
    }

    [Fact]
    public void All_five_families_arrive_before_the_first_one_returns()
    {
        var arrivals = Enumerable.Range(0, 6).Select(_ => GetParentChildPairSequentially()).ToList();
        Assert.Equal(5, arrivals.Distinct().Count());
        Assert.Equal(arrivals[0], arrivals[5]);
    }
}
