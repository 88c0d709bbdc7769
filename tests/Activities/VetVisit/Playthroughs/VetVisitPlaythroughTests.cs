using Mobbi.VetVisit;

namespace Mobbi.AtTheVet.Tests;

public sealed class VetVisitPlaythroughTests() : PlaythroughTests(VetVisitSet.Register);
