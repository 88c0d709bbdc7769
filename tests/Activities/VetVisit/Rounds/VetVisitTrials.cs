using Mobbi.VetVisit;

namespace Mobbi.AtTheVet.Tests;

public sealed class VetVisitTrials() : Trials(VetVisitSet.Register);
