using Mobbi.SpringChicks;

namespace Mobbi.SpringToLife.Tests;

public sealed class SpringChicksTrials() : Trials(SpringChicksSet.Register);
