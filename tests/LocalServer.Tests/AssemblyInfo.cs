// Tests can't run in parallel, because game code reaches its world through the static World.Current.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
