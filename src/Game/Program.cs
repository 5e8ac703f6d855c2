Console.WriteLine("Figwick");
