Console.WriteLine("benchmarks: physics");
