Console.WriteLine("Pivra");
