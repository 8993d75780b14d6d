// One world at a time: game code reaches it through World.Current.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
