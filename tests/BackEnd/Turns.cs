// All tests share the engine's static state, so they take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
