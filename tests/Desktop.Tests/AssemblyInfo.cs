// They start whole programs; two at a time would only slow each other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
