// One world at a time, because game code accesses it through World.Current.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
