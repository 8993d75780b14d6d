// Tests run one after another, because objects without a parent are usually added to the static World.Current.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
