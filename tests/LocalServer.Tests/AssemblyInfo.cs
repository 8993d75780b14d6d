// Tests run one after another, because game code accesses the world through the static World.Current.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
